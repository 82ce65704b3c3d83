import { useSizedImage } from '@framework/engagement/render/useSizedImage';
import { CachedImage } from '@platform/media/cachedImage';
import type { CachedImageProps } from '@platform/media/cachedImage.types';
import { useEffect, useState } from 'react';

export type SizedImageProps = Omit<CachedImageProps, 'onError' | 'onLayout'>;

type Props = SizedImageProps & {
  /** Resolves the URL to render an image from, and passes it to `show`. Defaults to the image's own URL. */
  open?: (uri: string, show: (url: string) => void) => void;
  /** Called when the URL from `open` can't be rendered. The image then falls back to its own URL. */
  forget?: (uri: string) => void;
};

/** An image that is requested after layout, in the size in which it is rendered. */
export function SizedImage({ forget, open, source, ...rest }: Props) {
  const uri = typeof source === 'object' ? source.uri : undefined;
  const { url: copy, onLayout } = useSizedImage(uri, rest.resizeMode);
  const [opened, setOpened] = useOpened(copy, open);
  const url = open ? opened?.url : copy;
  if (typeof source !== 'object' || !uri) return <CachedImage {...rest} source={source} />;
  return (
    <CachedImage
      {...rest}
      onError={() => {
        if (!opened || opened.url === opened.uri) return;
        forget?.(opened.uri);
        setOpened({ ...opened, url: opened.uri });
      }}
      onLayout={onLayout}
      source={url ? { ...source, uri: url } : undefined}
    />
  );
}

type Opened = { uri: string; url: string };

/** Returns the URL that `open` resolves for an image. The previous one stays until the next is available. */
function useOpened(uri: string | undefined, open: Props['open']) {
  const [opened, setOpened] = useState<Opened>();
  useEffect(() => {
    let isCurrent = true;
    if (uri) open?.(uri, (url) => isCurrent && setOpened({ uri, url }));
    return () => {
      isCurrent = false;
    };
  }, [open, uri]);
  return [opened, setOpened] as const;
}
