import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Path, Svg } from 'react-native-svg';

type Props = {
  /** Must be even, so that the arrow's tip is on a whole point. */
  height?: number;
  width?: number;
  color?: string;
  strokeWidth?: number;
  style?: StyleProp<ViewStyle>;
};

/** An arrow that points right. */
export function NavArrow({ height = 16, width = 10, color = 'black', strokeWidth = 1, style }: Props) {
  if (height % 2 !== 0) {
    console.warn(`NavArrow component: height should be an even number; provided ${height}`);
  }
  const apex = Math.round(height / 2);
  return (
    <View style={style}>
      <Svg height={height} width={width}>
        <Path
          d={`M0 0L${width} ${apex}M0 ${height}L${width} ${apex}`}
          stroke={color}
          strokeWidth={strokeWidth}
        />
      </Svg>
    </View>
  );
}
