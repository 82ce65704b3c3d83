import type { ZoomableImageProps } from '@platform/media/zoomableImage';
import { lazyComponent } from '@platform/network/lazyComponent';
import { findLoadedCopy } from '@/components/ui/CorlaFastImage/loadedImages';

/** Loads with the first visible image. */
const LazyImage = lazyComponent(async () => ({
  default: (await import('@platform/media/zoomableImage')).ZoomableImage,
}));

type Props = Omit<ZoomableImageProps, 'placeholder' | 'source'> & { uri: string };

/** An image with pinch-to-zoom. While it loads, it shows a copy in another size if one was loaded before. */
export function ZoomableImage({ uri, ...rest }: Props) {
  const loadedCopy = findLoadedCopy(uri);
  return <LazyImage {...rest} placeholder={loadedCopy ? { uri: loadedCopy } : undefined} source={{ uri }} />;
}
