import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { getSizedPicture } from './pictureSizes';

const NO_SIZE = { height: 0, width: 0 };

/** The address of a picture's copy in the size in which it is drawn. There is none until `onLayout` has told the size. */
export function useSizedPicture(uri: string | undefined, resizeMode = 'cover') {
  const [{ height, width }, setSize] = useState(NO_SIZE);
  return {
    address:
      uri && height > 0 && width > 0
        ? getSizedPicture(uri, { height, isWhole: resizeMode !== 'cover', width })
        : undefined,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setSize(nativeEvent.layout),
  };
}
