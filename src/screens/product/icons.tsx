import { Circle, Path, Svg, type SvgProps } from 'react-native-svg';

const HEART =
  'M16 29C9.5 24 1 17.5 1 9.4 1 4.7 4.6 1 9 1c2.9 0 5.5 1.6 7 4.100C17.5 2.6 20.1 1 23 1c4.4 0 8 3.7 8 8.400C31 17.5 22.5 24 16 29Z';

/** The heart of a favorite. */
export const HeartFilled = ({ fill = '#000000', ...props }: SvgProps) => (
  <Svg height={30} viewBox="0 0 32 30" width={32} {...props}>
    <Path d={HEART} fill={fill} />
  </Svg>
);

/** The heart of a product or brand that isn't a favorite. */
export const HeartOutline = (props: SvgProps) => (
  <Svg fill="none" height={30} viewBox="0 0 32 30" width={32} {...props}>
    <Path d={HEART} stroke="#000000" strokeWidth={2} />
  </Svg>
);

export const BagIcon = (props: SvgProps) => (
  <Svg fill="none" height={17} viewBox="0 0 13 17" width={13} {...props}>
    <Path d="M1 5h11v11H1V5Zm3 2.500V3.500a2.5 2.5 0 0 1 5 0v4" stroke="#FFFFFF" strokeLinejoin="round" />
  </Svg>
);

/** A question mark in a circle, for buttons that open an explanation. */
export const QuestionIcon = ({
  color = '#BEBEBE',
  ...props
}: Omit<SvgProps, 'color'> & { color?: string }) => (
  <Svg fill="none" height={14} viewBox="0 0 14 14" width={14} {...props}>
    <Circle cx={7} cy={7} r={6.4} stroke={color} />
    <Path d="M5.3 5.500a1.7 1.7 0 1 1 2.6 1.450c-.6.380-.9.7-.9 1.350" stroke={color} strokeLinecap="round" />
    <Circle cx={7} cy={10.2} fill={color} r={0.7} />
  </Svg>
);
