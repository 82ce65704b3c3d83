import { Circle, Path, Svg, type SvgProps } from 'react-native-svg';

type Props = Omit<SvgProps, 'color'> & { color?: string };

const svgProps = { fill: 'none', height: 19, viewBox: '0 0 19 19', width: 19 };

export const NotificationIcon = ({ color = '#333', ...props }: Props) => (
  <Svg {...svgProps} {...props}>
    <Path
      d="M10.5 3H5a3 3 0 0 0-3 3v8a3 3 0 0 0 3 3h8a3 3 0 0 0 3-3V8.5"
      stroke={color}
      strokeLinecap="round"
      strokeWidth={1.5}
    />
    <Circle cx={15.5} cy={3.5} fill={color} r={2.75} />
  </Svg>
);

export const LocationIcon = ({ color = '#333', ...props }: Props) => (
  <Svg {...svgProps} {...props}>
    <Path d="M17 2 2 8.4l6.3 2.3L10.6 17Z" stroke={color} strokeLinejoin="round" strokeWidth={1.5} />
  </Svg>
);
