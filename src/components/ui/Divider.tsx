import { type ColorValue, type StyleProp, View, type ViewStyle } from 'react-native';
import { createStyles, useStyles } from '@/theme/styles';

type Props = { color?: ColorValue; style?: StyleProp<ViewStyle> };

export function Divider({ color, style }: Props) {
  const { styles } = useStyles(stylesFactory);
  // Later entries win: `color` replaces the palette's color, and `style` can override both.
  // Without a color the entry is false, which React Native ignores.
  return <View style={[styles.rule, Boolean(color) && { backgroundColor: color }, style]} />;
}

const stylesFactory = createStyles(({ bordersLight }) => ({
  rule: { backgroundColor: bordersLight, height: 1 },
}));
