import { Circle, Path, Svg, type SvgProps } from 'react-native-svg';

type Props = Omit<SvgProps, 'color'> & { color?: string };

/** An "i" in a circle, for buttons that open an explanation. */
export const InfoIcon = ({ color = '#BEBEBE', ...props }: Props) => (
  <Svg fill="none" height={37} viewBox="0 0 37 37" width={37} {...props}>
    <Circle cx={18.432} cy={18.432} r={17.432} stroke={color} strokeWidth={2} />
    <Path
      d="M18.6 8.6a1.9 1.9 0 1 1 0 3.8 1.9 1.9 0 0 1 0-3.800Zm-4 6.300h6v11.300l2 .600v1.200h-8v-1.200l2-.600v-9.500l-2-.600v-1.200Z"
      fill={color}
    />
  </Svg>
);
