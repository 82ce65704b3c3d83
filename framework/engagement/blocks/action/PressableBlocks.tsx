import { CardContext, type CardContextValue, PressContext } from '@framework/engagement/render/contexts';
import { Pressable } from '@platform/controls/pressable';
import { type PropsWithChildren, useContext } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

type Props = PropsWithChildren<{
  activeOpacity?: number;
  /** The card that the blocks form. Without it, they belong to the enclosing card. */
  card?: CardContextValue;
  /** Whether a press opens a link, a story, or the like. */
  hasTarget: boolean;
  press: () => void;
  style?: StyleProp<ViewStyle>;
}>;

/**
 * Groups blocks into one pressable area. Blocks with their own press handlers keep them. Screen readers treat the group
 * as a single link.
 */
export function PressableBlocks({ activeOpacity = 0.9, card, children, hasTarget, press, style }: Props) {
  const context = useContext(CardContext);
  const pressParent = useContext(PressContext);
  return (
    <CardContext value={{ ...(card ?? context), isLink: hasTarget }}>
      <Pressable
        // Links may contain buttons, but buttons may not.
        accessibilityRole={hasTarget ? 'link' : undefined}
        accessible={hasTarget}
        activeOpacity={activeOpacity}
        onPress={hasTarget ? press : (pressParent ?? press)}
        style={style}
      >
        {children}
      </Pressable>
    </CardContext>
  );
}
