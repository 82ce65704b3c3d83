import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { feedHandlers } from '../feedHandlers';

const NO_SIZE = { height: 0, width: 0 };

/** Returns the URL of an image resized to its rendered size. Undefined until `onLayout` has reported the size. */
export function useSizedImage(uri: string | undefined, resizeMode = 'cover') {
  const [{ height, width }, setSize] = useState(NO_SIZE);
  return {
    url:
      uri && height > 0 && width > 0
        ? feedHandlers.resizeImage(uri, { height, isContained: resizeMode !== 'cover', width })
        : undefined,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setSize(nativeEvent.layout),
  };
}
