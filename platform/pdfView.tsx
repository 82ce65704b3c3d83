import { View } from 'react-native';
import type { PdfViewProps } from './pdfView.types';
import { toReachableAddress } from './reachableAddress';

/** The browser has a viewer of its own, which tells of no failure but to the reader. */
export const PdfView = ({ address, style }: PdfViewProps) => (
  <View style={style}>
    <iframe
      src={toReachableAddress(address)}
      style={{ border: 0, height: '100%', width: '100%' }}
      title="PDF"
    />
  </View>
);
