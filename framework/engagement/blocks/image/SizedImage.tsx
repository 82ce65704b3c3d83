import { useSizedImage } from '@framework/engagement/render/useSizedImage';
import { CachedImage } from '@platform/media/cachedImage';
import type { CachedImageProps } from '@platform/media/cachedImage.types';
import { useEffect, useState } from 'react';

export type SizedImageProps = Omit<CachedImageProps, 'onError' | 'onLayout'>;

type Props = SizedImageProps & {
  /** Resolves the URL to render an image from, and passes it to `onResolved`. Defaults to the image's own URL. */
  resolveUrl?: (uri: string, onResolved: (url: string) => void) => void;
  /** Called when the URL from `resolveUrl` can't be rendered. The image then falls back to its own URL. */
  onInvalidUrl?: (uri: string) => void;
};

/** An image that is requested after layout, in the size in which it is rendered. */
export function SizedImage({ onInvalidUrl, resolveUrl, source, ...rest }: Props) {
  const uri = typeof source === 'object' ? source.uri : undefined;
  const { url: sizedUrl, onLayout } = useSizedImage(uri, rest.resizeMode);
  const [resolved, setResolved] = useResolvedImage(sizedUrl, resolveUrl);
  const url = resolveUrl ? resolved?.url : sizedUrl;
  if (typeof source !== 'object' || !uri) return <CachedImage {...rest} source={source} />;
  return (
    <CachedImage
      {...rest}
      onError={() => {
        if (!resolved || resolved.url === resolved.uri) return;
        onInvalidUrl?.(resolved.uri);
        setResolved({ ...resolved, url: resolved.uri });
      }}
      onLayout={onLayout}
      source={url ? { ...source, uri: url } : undefined}
    />
  );
}

type ResolvedImage = { uri: string; url: string };

/** Returns the resolved URL of an image. The previous one stays until the next is available. */
function useResolvedImage(uri: string | undefined, resolveUrl: Props['resolveUrl']) {
  const [resolved, setResolved] = useState<ResolvedImage>();
  useEffect(() => {
    let isCurrent = true;
    if (uri) resolveUrl?.(uri, (url) => isCurrent && setResolved({ uri, url }));
    return () => {
      isCurrent = false;
    };
  }, [resolveUrl, uri]);
  return [resolved, setResolved] as const;
}
