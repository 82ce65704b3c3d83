import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { style as styles } from './styles';

type Props = {
  isExpanded: boolean;
  onPress: () => void;
  render?: (isExpanded: boolean) => ReactNode;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** The button that expands and collapses a long row of swatches. */
export const MoreLess = ({ isExpanded, onPress, render, style, textStyle }: Props) => (
  <Pressable
    accessibilityLabel="Toggle More/Less Swatches"
    accessibilityRole="button"
    activeOpacity={0.8}
    aria-expanded={isExpanded}
    hitSlop={HIT_SLOP}
    onPress={onPress}
    style={[AREA, style]}
  >
    {render ? render(isExpanded) : <Text style={[styles.textItem, textStyle]}>{isExpanded ? '-' : '+'}</Text>}
  </Pressable>
);

/** Extends the press area to the neighboring swatches. */
const HIT_SLOP = { bottom: 5, left: 3, right: 6, top: 5 };

const AREA = { justifyContent: 'center', minHeight: 35, minWidth: 35 } as const;
