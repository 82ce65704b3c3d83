import { CachedImage as PlatformImage } from '@platform/cachedImage';
import type { CachedImageProps } from '@platform/cachedImage.types';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { findPicturePath, loadPicture } from './keptPictures';

type Props = CachedImageProps & {
  /** Drawn until the picture is there. */
  placeholderContent?: ReactNode;
};

/**
 * A picture that is kept on the device, and drawn from there the next time. Later changes of its address are ignored.
 */
export function CachedImage({ placeholderContent, source, ...look }: Props) {
  const uri = typeof source === 'object' ? source.uri : undefined;
  const address = useKeptAddress(uri);
  if (typeof source !== 'object' || !uri) return <PlatformImage {...look} source={source} />;
  return address ? <PlatformImage {...look} source={{ ...source, uri: address }} /> : placeholderContent;
}

function useKeptAddress(uri = ''): string | undefined {
  const path = findPicturePath(uri);
  const [address, setAddress] = useState(path ? undefined : uri);
  const load = useEffectEvent(() => {
    // A picture that fails to load is asked for again the next time that it is drawn.
    if (path) loadPicture(uri, path, setAddress).catch(console.warn);
  });
  useEffect(() => load(), []);
  return address;
}
