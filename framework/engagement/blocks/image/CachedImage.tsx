import type { CachedImageProps } from '@platform/media/cachedImage.types';
import { openPicture } from './keptPictures';
import { SizedImage } from './SizedImage';

/** A picture that is kept on the device, and drawn from there the next time. */
export const CachedImage = (props: CachedImageProps) => <SizedImage {...props} open={openPicture} />;
