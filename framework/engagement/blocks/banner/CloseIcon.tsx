import Svg, { Circle, Path } from 'react-native-svg';

const DARK = '#1f2022';
const LIGHT = '#fff';

/** A close icon with a contrasting disc behind it, so that it is visible on any image. */
export function CloseIcon({ isDark }: { isDark: boolean }) {
  const [strokeColor, background] = isDark ? [DARK, LIGHT] : [LIGHT, DARK];
  return (
    <Svg aria-hidden height={60} viewBox="0 0 60 60" width={60}>
      <Circle cx={30} cy={30} fill={background} fillOpacity={0.85} r={14} />
      <Path d="M25 25L35 35M35 25L25 35" stroke={strokeColor} strokeLinecap="round" strokeWidth={1.5} />
    </Svg>
  );
}
