import Svg, { Circle, Path } from 'react-native-svg';

export const PlayIcon = () => (
  <Svg height={60} viewBox="0 0 60 60" width={60}>
    <Circle cx={30} cy={30} fill="#000" fillOpacity={0.66} r={30} />
    <Path d="M24 18L42 30L24 42Z" fill="#fff" />
  </Svg>
);
