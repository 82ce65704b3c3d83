import { Path, Svg, type SvgProps } from 'react-native-svg';

const SHAPE =
  'M16 29C9.5 24 1 17.5 1 9.4 1 4.7 4.6 1 9 1c2.9 0 5.5 1.6 7 4.100C17.5 2.6 20.1 1 23 1c4.4 0 8 3.7 8 8.400C31 17.5 22.5 24 16 29Z';

/** The heart of a favorite. */
export const HeartFilled = ({ fill = '#000000', ...props }: SvgProps) => (
  <Svg height={30} viewBox="0 0 32 30" width={32} {...props}>
    <Path d={SHAPE} fill={fill} />
  </Svg>
);

/** The heart of a product or brand that isn't a favorite. */
export const HeartOutline = (props: SvgProps) => (
  <Svg fill="none" height={30} viewBox="0 0 32 30" width={32} {...props}>
    <Path d={SHAPE} stroke="#000000" strokeWidth={2} />
  </Svg>
);
