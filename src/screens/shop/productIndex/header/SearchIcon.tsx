import { Path, Svg, type SvgProps } from 'react-native-svg';

export const SearchIcon = (props: SvgProps) => (
  <Svg fill="none" height={18} stroke="#333" strokeWidth={1.8} viewBox="0 0 18 18" width={18} {...props}>
    <Path d="M13 7a6 6 0 1 1-12 0 6 6 0 0 1 12 0Zm-2 4 6 6" />
  </Svg>
);
