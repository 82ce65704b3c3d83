import { Path, Svg, type SvgProps } from 'react-native-svg';

export const BagIcon = (props: SvgProps) => (
  <Svg fill="none" height={17} viewBox="0 0 13 17" width={13} {...props}>
    <Path d="M1 5h11v11H1V5Zm3 2.500V3.500a2.5 2.5 0 0 1 5 0v4" stroke="#FFFFFF" strokeLinejoin="round" />
  </Svg>
);
