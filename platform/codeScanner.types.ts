import type { StyleProp, ViewStyle } from 'react-native';

/** What the back camera sees. It reads the QR codes that come before it, one of them over and over. */
export type CodeScannerProps = {
  /** While it is not, the last picture stands still. */
  isActive: boolean;
  onRead: (text: string) => void;
  style?: StyleProp<ViewStyle>;
};
