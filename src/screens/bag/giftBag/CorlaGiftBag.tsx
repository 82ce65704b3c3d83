import { Path, Svg, type SvgProps } from 'react-native-svg';

export const CorlaGiftBag = (props: SvgProps) => (
  <Svg fill="none" height={30} viewBox="0 0 30 30" width={30} {...props}>
    <Path d="M10.500 9V6.500a4.500 4.500 0 0 1 9 0V9" stroke="#000000" strokeWidth={1.6} />
    <Path d="M4.500 9h21L27 28H3L4.500 9Z" fill="#000000" />
    <Path d="M8 15h14v7H8v-7Z" fill="#FFFFFF" />
  </Svg>
);
