import type { StyleProp, ViewStyle } from 'react-native';

/** The pages of a PDF file from the web, one below the other. */
export type PdfViewProps = {
  url: string;
  onLoad?: () => void;
  onError?: (error: Error) => void;
  style?: StyleProp<ViewStyle>;
};
