import type { CachedImageProps } from '@platform/cachedImage.types';
import { openPicture } from './keptPictures';
import { NearImage } from './NearImage';

/** A picture that is kept on the device, and drawn from there the next time. */
export const CachedImage = (props: CachedImageProps) => <NearImage {...props} open={openPicture} />;
