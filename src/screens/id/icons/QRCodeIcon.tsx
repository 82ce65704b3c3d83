import { Path, Svg, type SvgProps } from 'react-native-svg';

export const QRCodeIcon = (props: SvgProps) => (
  <Svg fill="none" height={168} stroke="#fff" strokeWidth={8} viewBox="0 0 175 168" width={175} {...props}>
    <Path d="M4 44V4h42m83 0h42v40m0 80v40h-42m-83 0H4v-40" />
    <Path d="M38 38h36v36H38V38Zm63 0h36v36h-36V38ZM38 94h36v36H38V94Zm63 0h14v14h-14V94Zm36 0v16m-20 20h20m-36-8v8" />
  </Svg>
);
