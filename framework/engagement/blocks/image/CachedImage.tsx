import { forgetPicture, openPicture } from './keptPictures';
import { SizedImage, type SizedImageProps } from './SizedImage';

/** A picture that is kept on the device, and drawn from there the next time. */
export const CachedImage = (props: SizedImageProps) => (
  <SizedImage {...props} forget={forgetPicture} open={openPicture} />
);
