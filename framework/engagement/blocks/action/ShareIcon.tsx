import type { ColorValue } from 'react-native';
import Svg, { Path } from 'react-native-svg';

/** The share icon, an arrow leaving a tray. It fills its parent. */
export const ShareIcon = ({ color = '#000' }: { color?: ColorValue }) => (
  <Svg height="100%" viewBox="0 0 19 23" width="100%">
    <Path
      d="M5.5 8.5H1V22H18V8.5H13.5M9.5 15V1.5M5.5 5.5L9.5 1.5L13.5 5.5"
      fill="none"
      stroke={color}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={1.5}
    />
  </Svg>
);
