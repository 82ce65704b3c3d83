import type { ZoomableImageProps } from '@platform/media/zoomableImage';
import { lazyComponent } from '@platform/network/lazyComponent';
import { findLoadedCopy } from '@/components/ui/CorlaFastImage/loadedImages';

/** Loads with the first visible image. */
const LazyImage = lazyComponent(async () => ({
  default: (await import('@platform/media/zoomableImage')).ZoomableImage,
}));

type Props = Omit<ZoomableImageProps, 'placeholder' | 'source'> & {
  uri: string;
  /** The URL of a copy in another size, which is shown while the image loads. */
  loadedCopy?: string;
};

/** An image with pinch-to-zoom. */
export function ZoomableImage({ uri, loadedCopy = findLoadedCopy(uri), ...rest }: Props) {
  return <LazyImage {...rest} placeholder={loadedCopy ? { uri: loadedCopy } : undefined} source={{ uri }} />;
}
