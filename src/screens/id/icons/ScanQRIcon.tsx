import { Path, Svg, type SvgProps } from 'react-native-svg';

type Props = Omit<SvgProps, 'color'> & { color?: string };

/** The frame of a QR scanner. */
export const ScanQRIcon = ({ color = 'black', ...props }: Props) => (
  <Svg fill="none" height={20} viewBox="0 0 26 20" width={26} {...props}>
    <Path d="M4 6V1h5m8 0h5v5m0 8v5h-5m-8 0H4v-5M0 10h26" stroke={color} strokeWidth={2} />
  </Svg>
);
