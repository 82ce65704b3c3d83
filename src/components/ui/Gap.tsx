import { type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native';

type Props = { height?: DimensionValue; width?: DimensionValue; style?: StyleProp<ViewStyle> };

/** Empty space: the app's only spacer. */
export function Gap({ height, width, style }: Props) {
  return <View style={[{ height, width }, style]} />;
}
