/*
 * Shows the PDF in an iframe and asks separately whether its address can be reached. That answer,
 * and not an event of the frame, decides between `onLoad` and `onError`.
 */
import { isPageReachable } from '@platform/network/isPageReachable';
import { toLocalServiceUrl } from '@platform/network/localServiceUrl';
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import type { PdfViewProps } from './pdfView.types';

/** Shows a PDF file in the browser's own viewer. */
export function PdfView({ url, onError, onLoad, style }: PdfViewProps) {
  const source = toLocalServiceUrl(url);
  // Reads the latest callbacks without being a dependency, so a parent that passes new functions
  // does not start another check.
  const report = useEffectEvent((isReachable: boolean) => {
    if (isReachable) onLoad?.();
    else onError?.(new Error(`There is no file at ${url}.`));
  });
  useEffect(() => {
    isPageReachable(source).then((isReachable) => report(isReachable));
  }, [source]);
  return (
    <View style={style}>
      <iframe src={source} style={{ border: 0, height: '100%', width: '100%' }} title="PDF" />
    </View>
  );
}
