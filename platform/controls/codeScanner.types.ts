import type { StyleProp, ViewStyle } from 'react-native';

/** Shows the back camera's video and reads QR codes in it. The same code is reported repeatedly. */
export type CodeScannerProps = {
  /** False freezes the video. */
  isActive: boolean;
  onRead: (text: string) => void;
  style?: StyleProp<ViewStyle>;
};
