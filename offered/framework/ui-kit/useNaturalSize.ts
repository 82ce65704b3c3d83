import { useEffect, useState } from 'react';
import { Image } from 'react-native';

type NaturalSize = { uri: string; height: number; width: number };

/** Returns an image's natural size once it is known. Without a URL, no request is sent. */
export function useNaturalSize(uri: string | undefined): NaturalSize | undefined {
  const [size, setSize] = useState<NaturalSize>();
  useEffect(() => {
    if (!uri) return undefined;
    let isCurrent = true;
    Image.getSize(
      uri,
      (width, height) => {
        if (isCurrent && width > 0) setSize({ height, uri, width });
      },
      () => undefined,
    );
    return () => {
      isCurrent = false;
    };
  }, [uri]);
  return size?.uri === uri ? size : undefined;
}
