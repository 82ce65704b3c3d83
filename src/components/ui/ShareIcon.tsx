import { Path, Svg, type SvgProps } from 'react-native-svg';

type Props = SvgProps & { color?: string };

const ARROW =
  'M6.209.123a.406.406 0 0 1 .582 0l3.1 3.194a.406.406 0 0 1-.582.566L6.906 1.407v7.932a.406.406 0 0 1-.812 0V1.407L3.691 3.883a.406.406 0 0 1-.582-.566l3.1-3.194Z';
const TRAY =
  'M0 9.512a.406.406 0 0 1 .812 0v2.67h11.375v-2.67a.406.406 0 0 1 .813 0v3.076a.406.406 0 0 1-.406.406H.406A.406.406 0 0 1 0 12.588V9.512Z';

export function ShareIcon({ color = '#565555', ...props }: Props) {
  return (
    <Svg fill="none" height={13} viewBox="0 0 13 13" width={13} {...props}>
      <Path clipRule="evenodd" d={ARROW + TRAY} fill={color} fillRule="evenodd" />
    </Svg>
  );
}
