import { type StyleProp, Text, type TextStyle } from 'react-native';
import { style as sheet } from './styles';

export type StarProps = { isOutline?: boolean; style?: StyleProp<TextStyle> };

export const Star = ({ isOutline = false, style }: StarProps) => (
  // In a larger type it would not fit its place.
  <Text allowFontScaling={false} style={[sheet.star, style]}>
    {isOutline ? '☆' : '★'}
  </Text>
);
