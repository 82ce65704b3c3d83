import { CardContext, type CardContextValue } from '@framework/engagement/render/contexts';
import { Pressable } from '@platform/controls/pressable';
import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

type Props = PropsWithChildren<{ card: CardContextValue; press: () => void; style?: StyleProp<ViewStyle> }>;

/** Blocks that are pressed as one, except for those that take the press themselves. */
export function PressableCard({ card, children, press, style }: Props) {
  const opens = Boolean(card.story || card.cardActions?.type);
  return (
    <CardContext value={card}>
      <Pressable
        // There may be buttons in a link, but not in a button.
        accessibilityRole={opens ? 'link' : undefined}
        accessible={opens}
        activeOpacity={0.9}
        onPress={press}
        style={style}
      >
        {children}
      </Pressable>
    </CardContext>
  );
}
