import { Path, Svg, type SvgProps } from 'react-native-svg';

/** An empty stamp slot. */
export const NibbetPunchEmpty = (props: SvgProps) => (
  <Svg fill="none" height={106} opacity={0.5} viewBox="0 0 72 106" width={72} {...props}>
    <Path d="M14 46 36 102l22-56" fill="#E4D3BC" stroke="#8C7A63" strokeLinejoin="round" strokeWidth={2} />
    <Path d="m18 56 30 18m-24-4 18 12M54 56 24 74m24-4L30 82" stroke="#8C7A63" strokeWidth={1.5} />
    <Path
      d="M10 46c-6-2-7-11-1-14C8 16 20 4 36 4s28 12 27 28c6 3 5 12-1 14H10Z"
      fill="#F6F1EA"
      stroke="#8C7A63"
      strokeWidth={2}
    />
  </Svg>
);
