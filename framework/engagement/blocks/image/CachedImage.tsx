import { loadCachedImage, removeCachedImage } from './imageCache';
import { SizedImage, type SizedImageProps } from './SizedImage';

/** An image that is cached on the device. */
export const CachedImage = (props: SizedImageProps) => (
  <SizedImage {...props} onInvalidUrl={removeCachedImage} resolveUrl={loadCachedImage} />
);
