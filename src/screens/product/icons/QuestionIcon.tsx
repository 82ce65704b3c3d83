import { Circle, Path, Svg, type SvgProps } from 'react-native-svg';

type Props = Omit<SvgProps, 'color'> & { color?: string };

/** A question mark in a circle, for buttons that open an explanation. */
export const QuestionIcon = ({ color = '#BEBEBE', ...props }: Props) => (
  <Svg fill="none" height={14} viewBox="0 0 14 14" width={14} {...props}>
    <Circle cx={7} cy={7} r={6.4} stroke={color} />
    <Path d="M5.3 5.500a1.7 1.7 0 1 1 2.6 1.450c-.6.380-.9.7-.9 1.350" stroke={color} strokeLinecap="round" />
    <Circle cx={7} cy={10.2} fill={color} r={0.7} />
  </Svg>
);
