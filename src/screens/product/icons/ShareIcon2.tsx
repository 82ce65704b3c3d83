import { Path, Svg, type SvgProps } from 'react-native-svg';

const TRAY = 'M4.500 7H1v10h12V7H9.500';
const ARROW = 'M7 11.500V1.200M3.800 4.300 7 1.100l3.200 3.200';

/** The share icon. Ignores `color`: it is always black. */
export const ShareIcon2 = ({ color: _color, ...props }: SvgProps) => (
  <Svg fill="none" height={18} viewBox="0 0 14 18" width={14} {...props}>
    <Path d={TRAY + ARROW} stroke="#000000" strokeLinecap="round" strokeLinejoin="round" />
  </Svg>
);
