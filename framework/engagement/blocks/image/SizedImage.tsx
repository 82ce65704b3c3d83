import { getSizedPicture } from '@framework/engagement/render/pictureSizes';
import { CachedImage } from '@platform/cachedImage';
import type { CachedImageProps, PictureSize } from '@platform/cachedImage.types';
import { useEffect, useState } from 'react';

type Props = Omit<CachedImageProps, 'onLayout'> & {
  /** Finds the address that a picture is drawn from, and gives it to `show`. By default this is the picture's own. */
  open?: (uri: string, show: (address: string) => void) => void;
};

/** A copy that is a little too small is not worth another request. */
const TOLERANCE = 1.05;

/** A picture that is asked for once it is laid out, in the width in which it is drawn. */
export function SizedImage({ onLoad, open, source, ...look }: Props) {
  const [place, setPlace] = useState<PictureSize>({ height: 0, width: 0 });
  const [needed, setNeeded] = useState(0);
  const uri = typeof source === 'object' ? source.uri : undefined;
  const isWhole = look.resizeMode === 'contain';
  // Until a picture is there, it counts as square, and a square one is cut off at both sides of a high place.
  const width = Math.max(place.width, isWhole ? 0 : place.height, needed);
  const copy = uri && place.width > 0 ? getSizedPicture(uri, width) : undefined;
  const opened = useOpened(copy, open);
  const address = open ? opened : copy;
  /** Asks for a wider copy of a picture that turns out to be wider than a square. */
  const fit = (picture: PictureSize) => {
    onLoad?.(picture);
    const whole = (place.height * picture.width) / picture.height;
    if (!isWhole && whole > width * TOLERANCE) setNeeded(whole);
  };
  if (typeof source !== 'object' || !uri) return <CachedImage {...look} onLoad={onLoad} source={source} />;
  return (
    <CachedImage
      {...look}
      onLayout={({ nativeEvent: { layout } }) => setPlace(layout)}
      onLoad={fit}
      source={address ? { ...source, uri: address } : undefined}
    />
  );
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
