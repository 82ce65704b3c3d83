import type { ZoomableImageProps } from '@platform/media/zoomableImage';
import { lazyComponent } from '@platform/network/lazyComponent';
import { findSeen } from '@/components/ui/CorlaFastImage/seenImages';

/** Loads with the first image that is shown. */
const LateImage = lazyComponent(async () => ({
  default: (await import('@platform/media/zoomableImage')).ZoomableImage,
}));

type Props = Omit<ZoomableImageProps, 'placeholder' | 'source'> & { uri: string };

/** An image that two fingers enlarge. Until it has loaded, a copy in another size stands there, if one was shown before. */
export function ZoomableImage({ uri, ...rest }: Props) {
  const seen = findSeen(uri);
  return <LateImage {...rest} placeholder={seen ? { uri: seen } : undefined} source={{ uri }} />;
}
