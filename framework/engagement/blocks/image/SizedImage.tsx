import { useSizedImage } from '@framework/engagement/render/useSizedImage';
import { CachedImage } from '@platform/media/cachedImage';
import type { CachedImageProps } from '@platform/media/cachedImage.types';
import { useEffect, useState } from 'react';

export type SizedImageProps = Omit<CachedImageProps, 'onError' | 'onLayout'>;

type Props = SizedImageProps & {
  /** Finds the URL that an image is drawn from, and gives it to `show`. By default this is the image's own. */
  open?: (uri: string, show: (url: string) => void) => void;
  /** Told of an image that can't be drawn from the URL that `open` gave. It is then drawn from its own. */
  forget?: (uri: string) => void;
};

/** An image that is asked for once it is laid out, in the size in which it is rendered. */
export function SizedImage({ forget, open, source, ...look }: Props) {
  const uri = typeof source === 'object' ? source.uri : undefined;
  const { address: copy, onLayout } = useSizedImage(uri, look.resizeMode);
  const [opened, setOpened] = useOpened(copy, open);
  const url = open ? opened?.url : copy;
  if (typeof source !== 'object' || !uri) return <CachedImage {...look} source={source} />;
  return (
    <CachedImage
      {...look}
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

/**
 * The URL that `open` gives for an image, which it may have to download. The last one stays until the next is there.
 */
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
