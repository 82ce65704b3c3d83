import { downloadMedia } from '@platform/storage/cacheFiles';
import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';
import { File, Paths } from 'expo-file-system';
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import PdfRenderer from 'react-native-pdf-renderer';
import type { PdfViewProps } from './pdfView.types';

async function download(url: string): Promise<string> {
  const name = `${await digestStringAsync(CryptoDigestAlgorithm.SHA256, url)}.pdf`;
  const file = new File(Paths.cache, name);
  return file.exists ? file.uri : downloadMedia(url, name);
}

/** Running downloads, so that a shopper who leaves and comes back continues to wait for the same one. */
const downloads = new Map<string, Promise<string>>();

/** Returns the URL of the file on the device. Downloads it only once. */
function loadFile(url: string): Promise<string> {
  const pending = downloads.get(url) ?? download(url).finally(() => downloads.delete(url));
  downloads.set(url, pending);
  return pending;
}

export function PdfView({ url, onError, onLoad, style }: PdfViewProps) {
  const [source, setSource] = useState<string>();
  const fail = useEffectEvent((error: Error) => onError?.(error));
  const show = useEffectEvent((file: string) => {
    setSource(file);
    onLoad?.();
  });
  useEffect(() => {
    loadFile(url).then((file) => show(file), fail);
  }, [url]);
  return (
    <View style={style}>
      {source && (
        <PdfRenderer
          onError={() => {
            // Deletes a file that is not a PDF, such as a network's login page, so that it is downloaded again.
            const file = new File(source);
            if (file.exists) file.delete();
            onError?.(new Error(`The file at ${url} is not a PDF.`));
          }}
          source={source}
        />
      )}
    </View>
  );
}
