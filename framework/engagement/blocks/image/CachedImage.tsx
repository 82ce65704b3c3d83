import { CachedImage as PlatformImage } from '@platform/cachedImage';
import type { CachedImageProps } from '@platform/cachedImage.types';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { findPicturePath, loadPicture } from './keptPictures';

type Props = CachedImageProps & {
  /** Drawn until the picture is there. */
  placeholderContent?: ReactNode;
};

/** A picture that is drawn from the device once it was seen. It stays the first one that it was given. */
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
    // What can't be had now is asked for when it is next shown.
    if (path) loadPicture(uri, path, setAddress).catch(console.warn);
  });
  useEffect(() => load(), []);
  return address;
}
