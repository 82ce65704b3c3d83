import { Path, Svg, type SvgProps } from 'react-native-svg';

export const CheckmarkIcon = ({ stroke = '#333', ...props }: SvgProps) => (
  <Svg fill="none" height={11} viewBox="0 0 14 11" width={14} {...props}>
    <Path
      d="m1 5.5 4 4L13 1"
      stroke={stroke}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={1.5}
    />
  </Svg>
);

/** The filter icon: two sliders. */
export const FilterIcon = ({ color = '#FFFFFF', ...props }: SvgProps) => (
  <Svg fill="none" height={32} viewBox="0 0 33 32" width={33} {...props}>
    <Path d="M1 9h31M1 23h31M22 3v12M11 17v12" stroke={color} strokeWidth={2} />
  </Svg>
);
