import type { ZoomableImageProps } from '@platform/media/zoomableImage';
import { lazyComponent } from '@platform/network/lazyComponent';
import { findSeen } from '@/components/ui/CorlaFastImage/seenImages';

/** Loads with the first visible image. */
const LazyImage = lazyComponent(async () => ({
  default: (await import('@platform/media/zoomableImage')).ZoomableImage,
}));

type Props = Omit<ZoomableImageProps, 'placeholder' | 'source'> & { uri: string };

/**
 * An image that can be enlarged with two fingers. Until it has loaded, it shows a copy in another size, if one was
 * visible before.
 */
export function ZoomableImage({ uri, ...rest }: Props) {
  const seen = findSeen(uri);
  return <LazyImage {...rest} placeholder={seen ? { uri: seen } : undefined} source={{ uri }} />;
}
