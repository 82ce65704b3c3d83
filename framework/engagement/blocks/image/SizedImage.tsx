import { useSizedPicture } from '@framework/engagement/render/useSizedPicture';
import { CachedImage } from '@platform/media/cachedImage';
import type { CachedImageProps } from '@platform/media/cachedImage.types';
import { useEffect, useState } from 'react';

export type SizedImageProps = Omit<CachedImageProps, 'onError' | 'onLayout'>;

type Props = SizedImageProps & {
  /** Finds the address that a picture is drawn from, and gives it to `show`. By default this is the picture's own. */
  open?: (uri: string, show: (address: string) => void) => void;
  /** Told of a picture that can't be drawn from the address that `open` gave. It is then drawn from its own. */
  forget?: (uri: string) => void;
};

/** A picture that is asked for once it is laid out, in the size in which it is drawn. */
export function SizedImage({ forget, open, source, ...look }: Props) {
  const uri = typeof source === 'object' ? source.uri : undefined;
  const { address: copy, onLayout } = useSizedPicture(uri, look.resizeMode);
  const [opened, setOpened] = useOpened(copy, open);
  const address = open ? opened?.address : copy;
  if (typeof source !== 'object' || !uri) return <CachedImage {...look} source={source} />;
  return (
    <CachedImage
      {...look}
      onError={() => {
        if (!opened || opened.address === opened.uri) return;
        forget?.(opened.uri);
        setOpened({ ...opened, address: opened.uri });
      }}
      onLayout={onLayout}
      source={address ? { ...source, uri: address } : undefined}
    />
  );
}

type Opened = { uri: string; address: string };

/** The address that `open` gives for a picture, which it may have to download. The last one stays until the next is there. */
function useOpened(uri: string | undefined, open: Props['open']) {
  const [opened, setOpened] = useState<Opened>();
  useEffect(() => {
    let isCurrent = true;
    if (uri) open?.(uri, (address) => isCurrent && setOpened({ uri, address }));
    return () => {
      isCurrent = false;
    };
  }, [open, uri]);
  return [opened, setOpened] as const;
}
