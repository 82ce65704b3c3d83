import { Path, Rect, Svg, type SvgProps } from 'react-native-svg';

type Props = Omit<SvgProps, 'color'> & { color?: string };

const frame = { fill: 'none', height: 28, viewBox: '0 0 64 28', width: 64 };

const Knob = ({ x }: { x: number }) => <Rect fill="#FFFFFF" height={24} rx={12} width={39} x={x} y={2} />;

/** The first two letters of the retailer's wordmark, on the knob. */
const EMBLEM =
  'M190-112A128 128 0 1 0 190 112V40A74 74 0 1 1 190-40ZM206 0a128 128 0 1 0 256 0a128 128 0 1 0-256 0Z';

export const ToggleOn = ({ color = '#D8D0C2', ...props }: Props) => (
  <Svg {...frame} {...props}>
    <Rect fill={color} height={28} rx={14} width={64} />
    <Knob x={23} />
    <Path d={EMBLEM} fill={color} transform="translate(30.5 14) scale(.052)" />
  </Svg>
);

export const ToggleOff = ({ color = '#3C3C43', ...props }: Props) => (
  <Svg {...frame} {...props}>
    <Rect fill={color} height={28} opacity={0.3} rx={14} width={64} />
    <Knob x={2} />
  </Svg>
);
