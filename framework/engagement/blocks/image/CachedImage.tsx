import { loadCachedImage, removeCachedImage } from './imageCache';
import { SizedImage, type SizedImageProps } from './SizedImage';

/** An image that is kept on the device, and drawn from there the next time. */
export const CachedImage = (props: SizedImageProps) => (
  <SizedImage {...props} forget={removeCachedImage} open={loadCachedImage} />
);
