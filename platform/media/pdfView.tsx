import { isPageReachable } from '@platform/network/isPageReachable';
import { toReachableAddress } from '@platform/network/reachableAddress';
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import type { PdfViewProps } from './pdfView.types';

/** Shows a PDF file in the browser's own viewer. */
export function PdfView({ address, onError, onLoad, style }: PdfViewProps) {
  const source = toReachableAddress(address);
  const report = useEffectEvent((isThere: boolean) => {
    if (isThere) onLoad?.();
    else onError?.(new Error(`There is no file at ${address}.`));
  });
  useEffect(() => {
    isPageReachable(source).then((isThere) => report(isThere));
  }, [source]);
  return (
    <View style={style}>
      <iframe src={source} style={{ border: 0, height: '100%', width: '100%' }} title="PDF" />
    </View>
  );
}
