import type { StyleProp, ViewStyle } from 'react-native';

/** Shows the image of the back camera and reads QR codes in it. The same code is reported again and again. */
export type CodeScannerProps = {
  /** False freezes the image. */
  isActive: boolean;
  onRead: (text: string) => void;
  style?: StyleProp<ViewStyle>;
};
