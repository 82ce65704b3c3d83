import { Text } from '@platform/media/text';
import type { StyleProp, TextStyle } from 'react-native';
import { style as styles } from './styles';

export type StarProps = { isOutline?: boolean; style?: StyleProp<TextStyle> };

export const Star = ({ isOutline = false, style }: StarProps) => (
  // The space for a star does not scale with the device's font size.
  <Text allowFontScaling={false} style={[styles.star, style]}>
    {isOutline ? '☆' : '★'}
  </Text>
);
