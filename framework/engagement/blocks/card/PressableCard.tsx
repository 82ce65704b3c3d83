import { CardContext, type CardContextValue } from '@framework/engagement/render/contexts';
import { Pressable } from '@platform/controls/pressable';
import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

type Props = PropsWithChildren<{ card: CardContextValue; press: () => void; style?: StyleProp<ViewStyle> }>;

/** Blocks that are pressed as one, except for those that take the press themselves. */
export const PressableCard = ({ card, children, press, style }: Props) => (
  <CardContext value={card}>
    <Pressable activeOpacity={0.9} onPress={press} style={style}>
      {children}
    </Pressable>
  </CardContext>
);
