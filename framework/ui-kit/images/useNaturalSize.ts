import { useEffect, useState } from 'react';
import { Image } from 'react-native';

type NaturalSize = { uri: string; height: number; width: number };

/** Returns an image's natural size once it is known. Without a URL, no request is sent. */
export function useNaturalSize(uri: string | undefined): NaturalSize | undefined {
  const [size, setSize] = useState<NaturalSize>();
  useEffect(() => {
    if (!uri) return undefined;
    let isWanted = true;
    Image.getSize(
      uri,
      (width, height) => {
        if (isWanted && width > 0) setSize({ height, uri, width });
      },
      () => undefined,
    );
    return () => {
      isWanted = false;
    };
  }, [uri]);
  return size?.uri === uri ? size : undefined;
}
