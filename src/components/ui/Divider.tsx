import { type ColorValue, type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native';
import { createStyles, useStyles } from '@/theme/styles';

type Props = { color?: ColorValue; height?: DimensionValue; style?: StyleProp<ViewStyle> };

export function Divider({ color, height, style }: Props) {
  const { styles } = useStyles(stylesFactory);
  return (
    <View
      style={[
        styles.rule,
        Boolean(color) && { backgroundColor: color },
        Boolean(height) && { height },
        style,
      ]}
    />
  );
}

const stylesFactory = createStyles(({ bordersLight }) => ({
  rule: { backgroundColor: bordersLight, height: 1 },
}));
