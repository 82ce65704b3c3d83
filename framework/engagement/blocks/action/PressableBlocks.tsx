import { CardContext, type CardContextValue, PressContext } from '@framework/engagement/render/contexts';
import { Pressable } from '@platform/controls/pressable';
import { type PropsWithChildren, useContext } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

type Props = PropsWithChildren<{
  activeOpacity?: number;
  /** The card that the blocks are. Without it, they are part of the one around them. */
  card?: CardContextValue;
  /** Whether a press opens anything. */
  opens: boolean;
  press: () => void;
  style?: StyleProp<ViewStyle>;
}>;

/**
 * Blocks that are pressed as one, except for those that take the press themselves. A screen reader comes to them as one
 * link, with all texts in it.
 */
export function PressableBlocks({ activeOpacity = 0.9, card, children, opens, press, style }: Props) {
  const around = useContext(CardContext);
  const pressAround = useContext(PressContext);
  return (
    <CardContext value={{ ...(card ?? around), isLink: opens }}>
      <Pressable
        // There may be buttons in a link, but not in a button.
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
