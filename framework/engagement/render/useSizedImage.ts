import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { getSizedImage } from './imageSizes';

const NO_SIZE = { height: 0, width: 0 };

/**
 * The URL of an image's copy in the size in which it is rendered. It is undefined until `onLayout` has reported the
 * size.
 */
export function useSizedImage(uri: string | undefined, resizeMode = 'cover') {
  const [{ height, width }, setSize] = useState(NO_SIZE);
  return {
    address:
      uri && height > 0 && width > 0
        ? getSizedImage(uri, { height, isWhole: resizeMode !== 'cover', width })
        : undefined,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setSize(nativeEvent.layout),
  };
}
