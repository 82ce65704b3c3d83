import { registerPictureSizes } from '@framework/engagement/render/pictureSizes';
import { getPictureOfWidth } from '@/theme/imageSizing';

/** Lets posts ask the shop's image host for their pictures in the size in which they are drawn. */
registerPictureSizes(getPictureOfWidth);
