import { Path, Svg, type SvgProps } from 'react-native-svg';

export const CorlaGiftBag = (props: SvgProps) => (
  <Svg fill="none" height={30} viewBox="0 0 30 30" width={30} {...props}>
    <Path d="M10.500 9V6.500a4.500 4.500 0 0 1 9 0V9" stroke="#000000" strokeWidth={1.6} />
    <Path d="M4.500 9h21L27 28H3L4.500 9Z" fill="#000000" />
    <Path d="M7 15h16v7H7v-7Z" fill="#FFFFFF" />
    <Path
      d="M10.600 17.700a1.200 1.200 0 1 0 0 1.900M12.800 17.450a1.200 1.200 0 1 0 .01 0M15.400 19.900v-2.500m0 1c.2-.7.7-1 1.300-1M17.900 16.200v3.700M20.100 17.450a1.200 1.200 0 1 0 .01 0m1.250-.05v2.500"
      stroke="#000000"
      strokeWidth={0.8}
    />
  </Svg>
);
