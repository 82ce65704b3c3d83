import { registerPictureSizes } from '@framework/engagement/render/pictureSizes';
import { getPictureForPlace } from '@/theme/imageSizing';

/** Lets posts and published pages ask the shop's image host for their pictures in the size in which they are drawn. */
registerPictureSizes(getPictureForPlace);
