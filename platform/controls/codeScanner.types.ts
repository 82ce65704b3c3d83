import type { StyleProp, ViewStyle } from 'react-native';

/** Shows the picture of the back camera and reads QR codes in it. The same code is reported again and again. */
export type CodeScannerProps = {
  /** False freezes the picture. */
  isActive: boolean;
  onRead: (text: string) => void;
  style?: StyleProp<ViewStyle>;
};
