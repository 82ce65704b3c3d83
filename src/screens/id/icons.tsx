import { Circle, Path, Svg, type SvgProps } from 'react-native-svg';

type Props = Omit<SvgProps, 'color'> & { color?: string };

/** An "i" in a circle, for buttons that open an explanation. */
export const InfoIcon = ({ color = '#BEBEBE', ...props }: Props) => (
  <Svg fill="none" height={37} viewBox="0 0 37 37" width={37} {...props}>
    <Circle cx={18.432} cy={18.432} r={17.432} stroke={color} strokeWidth={2} />
    <Path
      d="M18.6 8.6a1.9 1.9 0 1 1 0 3.8 1.9 1.9 0 0 1 0-3.800Zm-4 6.300h6v11.300l2 .600v1.200h-8v-1.200l2-.600v-9.500l-2-.600v-1.200Z"
      fill={color}
    />
  </Svg>
);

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

export const QRCodeIcon = (props: SvgProps) => (
  <Svg fill="none" height={168} stroke="#fff" strokeWidth={8} viewBox="0 0 175 168" width={175} {...props}>
    <Path d="M4 44V4h42m83 0h42v40m0 80v40h-42m-83 0H4v-40" />
    <Path d="M38 38h36v36H38V38Zm63 0h36v36h-36V38ZM38 94h36v36H38V94Zm63 0h14v14h-14V94Zm36 0v16m-20 20h20m-36-8v8" />
  </Svg>
);

/** The frame of a QR scanner. */
export const ScanQRIcon = ({ color = 'black', ...props }: Props) => (
  <Svg fill="none" height={20} viewBox="0 0 26 20" width={26} {...props}>
    <Path d="M4 6V1h5m8 0h5v5m0 8v5h-5m-8 0H4v-5M0 10h26" stroke={color} strokeWidth={2} />
  </Svg>
);
