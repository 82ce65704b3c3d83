import { CardContext, type CardContextValue, PressContext } from '@framework/engagement/render/contexts';
import { Pressable } from '@platform/controls/pressable';
import { type PropsWithChildren, useContext } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

type Props = PropsWithChildren<{
  activeOpacity?: number;
  /** The card that the blocks form. Without it, they belong to the enclosing card. */
  card?: CardContextValue;
  /** Whether a press opens anything. */
  opens: boolean;
  press: () => void;
  style?: StyleProp<ViewStyle>;
}>;

/**
 * Blocks that are pressed as one, except for those that handle presses themselves. Screen readers see a single link
 * with all their texts.
 */
export function PressableBlocks({ activeOpacity = 0.9, card, children, opens, press, style }: Props) {
  const context = useContext(CardContext);
  const pressAround = useContext(PressContext);
  return (
    <CardContext value={{ ...(card ?? context), isLink: opens }}>
      <Pressable
        // Links may contain buttons, but buttons may not.
        accessibilityRole={opens ? 'link' : undefined}
        accessible={opens}
        activeOpacity={activeOpacity}
        onPress={opens ? press : (pressAround ?? press)}
        style={style}
      >
        {children}
      </Pressable>
    </CardContext>
  );
}
