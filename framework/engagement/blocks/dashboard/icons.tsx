import type { ColorValue } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

type Props = { color: ColorValue };

export const CheckMark = ({ color }: Props) => (
  <Svg aria-hidden height={21} viewBox="0 0 21 21" width={21}>
    <Circle cx={10.5} cy={10.5} fill={color} r={8.5} />
    <Path d="M6.8 10.8L9.5 13.4L14.3 8.2" fill="none" stroke="#fff" strokeLinecap="round" strokeWidth={1.8} />
  </Svg>
);

/** The star beside the text of an urgent item. */
export const Star = ({ color }: Props) => (
  <Svg aria-hidden height={17} viewBox="0 0 24 24" width={15}>
    <Path d="M12 2L15 8.8 22 9.5 16.7 14.4 18.2 21.5 12 17.9 5.8 21.5 7.3 14.4 2 9.5 9 8.8Z" fill={color} />
  </Svg>
);
