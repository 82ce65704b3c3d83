import { useSizedPicture } from '@framework/engagement/render/useSizedPicture';
import { CachedImage } from '@platform/media/cachedImage';
import type { CachedImageProps } from '@platform/media/cachedImage.types';
import { useEffect, useState } from 'react';

type Props = Omit<CachedImageProps, 'onLayout'> & {
  /** Finds the address that a picture is drawn from, and gives it to `show`. By default this is the picture's own. */
  open?: (uri: string, show: (address: string) => void) => void;
};

/** A picture that is asked for once it is laid out, in the size in which it is drawn. */
export function SizedImage({ open, source, ...look }: Props) {
  const uri = typeof source === 'object' ? source.uri : undefined;
  const { address: copy, onLayout } = useSizedPicture(uri, look.resizeMode);
  const opened = useOpened(copy, open);
  const address = open ? opened : copy;
  if (typeof source !== 'object' || !uri) return <CachedImage {...look} source={source} />;
  return (
    <CachedImage {...look} onLayout={onLayout} source={address ? { ...source, uri: address } : undefined} />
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
