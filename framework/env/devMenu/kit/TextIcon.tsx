import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Text } from './Text';

const GLYPHS = { arrowLeft: '←', arrowRight: '→', close: '⨉' };
const BOLD_BELOW = 20;

type Props = { type: keyof typeof GLYPHS; size?: number; style?: StyleProp<TextStyle> };

export const TextIcon = ({ type, size = 16, style }: Props) => (
  <View style={[styles.square, { width: size, height: size }]}>
    <Text
      numberOfLines={1}
      adjustsFontSizeToFit
      allowFontScaling={false}
      style={[{ fontSize: size, lineHeight: size }, size < BOLD_BELOW && styles.bold, style]}
    >
      {GLYPHS[type]}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  square: { alignItems: 'center', justifyContent: 'center' },
  bold: { fontWeight: 'bold' },
});
