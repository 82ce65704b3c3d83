import Svg, { Circle, Path } from 'react-native-svg';

const light = { ground: '#fff', line: '#1f2022' };
const dark = { ground: light.line, line: light.ground };

/** A cross on a disc, to be seen on any picture. */
export function CloseIcon({ isDark }: { isDark: boolean }) {
  const { ground, line } = isDark ? dark : light;
  return (
    <Svg aria-hidden height={60} viewBox="0 0 60 60" width={60}>
      <Circle cx={30} cy={30} fill={ground} fillOpacity={0.85} r={14} />
      <Path d="M25 25L35 35M35 25L25 35" stroke={line} strokeLinecap="round" strokeWidth={1.5} />
    </Svg>
  );
}
