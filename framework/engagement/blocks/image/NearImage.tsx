import { getSizedPicture } from '@framework/engagement/render/pictureSizes';
import { CachedImage } from '@platform/cachedImage';
import type { CachedImageProps, PictureSize } from '@platform/cachedImage.types';
import { whenNearScreen } from '@platform/nearScreen';
import { useCallback, useEffect, useState } from 'react';
import { View } from 'react-native';

type Props = CachedImageProps & {
  /** Finds the address that a picture is drawn from, and gives it to `show`. By default this is the picture's own. */
  open?: (uri: string, show: (address: string) => void) => void;
};

/** A copy that is a little too small is not worth another request. */
const TOLERANCE = 1.05;

/** A picture that is asked for as soon as its place is nearly visible, and in the size in which it is drawn. */
export function NearImage({ onLoad, open, source, ...look }: Props) {
  const { onError, placeholder, recyclingKey, resizeMode, ...place } = look;
  const uri = typeof source === 'object' ? source.uri : undefined;
  const [size, setSize] = useState<PictureSize>();
  const watch = useCallback((view: View | null) => {
    // Until a picture is there, it counts as square, and a square one is cut off at both sides of a high place.
    const note = ({ height, width }: PictureSize) => setSize({ height, width: Math.max(height, width) });
    return view ? whenNearScreen(view, note) : undefined;
  }, []);
  const copy = uri && size && (size.width > 0 ? getSizedPicture(uri, size.width) : uri);
  const opened = useOpened(copy, open);
  const address = open ? opened : copy;
  const showLoaded = (picture: PictureSize) => {
    onLoad?.(picture);
    if (!size || resizeMode === 'contain') return;
    const width = (size.height * picture.width) / picture.height;
    if (width > size.width * TOLERANCE) setSize({ ...size, width });
  };
  if (typeof source !== 'object' || !uri) return <CachedImage {...look} onLoad={onLoad} source={source} />;
  if (!address) return <View {...place} ref={watch} />;
  return <CachedImage {...look} onLoad={showLoaded} source={{ ...source, uri: address }} />;
}

/** The address that `open` gives for a picture. The last one stays until the next is there. */
function useOpened(uri: string | undefined, open: Props['open']): string | undefined {
  const [address, setAddress] = useState<string>();
  useEffect(() => {
    let isCurrent = true;
    if (uri) open?.(uri, (found) => isCurrent && setAddress(found));
    return () => {
      isCurrent = false;
    };
  }, [open, uri]);
  return address;
}
