import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';
import { File, Paths } from 'expo-file-system';
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import PdfRenderer from 'react-native-pdf-renderer';
import type { PdfViewProps } from './pdfView.types';

/** Gives the address of the device's copy, which is made once. */
async function keep(address: string): Promise<string> {
  const name = await digestStringAsync(CryptoDigestAlgorithm.SHA256, address);
  const file = new File(Paths.cache, `${name}.pdf`);
  if (file.exists) return file.uri;
  // A download that breaks off leaves what it has got so far.
  const part = await File.downloadFileAsync(address, new File(Paths.cache, `${name}.part`), {
    idempotent: true,
  });
  await part.move(file);
  return file.uri;
}

export function PdfView({ address, onError, style }: PdfViewProps) {
  const [source, setSource] = useState<string>();
  const fail = useEffectEvent((error: Error) => onError?.(error));
  useEffect(() => {
    keep(address).then(setSource, fail);
  }, [address]);
  return (
    <View style={style}>
      {source && (
        <PdfRenderer
          onError={() => {
            // What came in its place, a page of the network's say, must not be shown for ever.
            const file = new File(source);
            if (file.exists) file.delete();
            onError?.(new Error(`The file at ${address} is no PDF.`));
          }}
          source={source}
        />
      )}
    </View>
  );
}
