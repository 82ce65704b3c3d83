import type { TargetSize } from '@framework/engagement/feedHandlers';
import { content } from '@framework/env/env';
import { type ImageRequireSource, PixelRatio } from 'react-native';
import { BASE_PIP_ITEM_MARGIN } from '@/core/constants';

/** An image's URL, and its size in pixels if that is known. */
export type ProductImage = { uri?: string; width?: number; height?: number };

type SizedProductImage = {
  productImageWidth: number;
  productImageHeight: number;
  productImageResized: ProductImage | ImageRequireSource;
  /** The same image; missing if it has no URL. */
  productImageResizedSource?: ProductImage & { uri: string };
};

const EXTENSION = /\.(jpg|jpeg|png|webp|gif|bmp|tiff|svg)(?=\?|$)/;
/** The size at the end of a copy's name. Its width or height may be missing. */
const SIZE_SUFFIX = /_(\d+x\d*|x\d+)(_crop_center)?(?=\.\w+(\?|$))/;
const PRODUCT_IMAGE_INSET = 2 * (BASE_PIP_ITEM_MARGIN + 2);

/**
 * Sizes are rounded up to a multiple of this, in pixels, so that resizing a window doesn't request a new image for each
 * width.
 */
const PIXEL_STEP = 16;

/** Returns the URL of a smaller copy, for a size in layout points. Only the platform's image host has such copies. */
export function resizeShopifyImageURI(
  uri: string | undefined,
  width: number,
  height: number,
  pixelRatio: number = PixelRatio.get(),
): string | undefined {
  if (!uri?.includes(content.imageCdnHost)) return uri;
  const toPixels = (points: number) => Math.ceil((points * pixelRatio) / PIXEL_STEP) * PIXEL_STEP;
  const size = `_${toPixels(width)}x${toPixels(height)}`;
  return uri.replace(EXTENSION, `${size}$&`);
}

/** Returns the URL of the full-size image behind a copy. */
export const getFullSizeImageURI = (uri: string): string =>
  uri.includes(content.imageCdnHost) ? uri.replace(SIZE_SUFFIX, '') : uri;

/**
 * Returns the URL of a copy that is cropped to fill the slot, or with `isContained` fits into it. Returns a URL that
 * already ends in a size unchanged.
 */
export function getImageURIForSlot(uri: string, { height, isContained, width }: TargetSize): string {
  if (SIZE_SUFFIX.test(uri)) return uri;
  const copy = resizeShopifyImageURI(uri, width, height) ?? uri;
  return isContained || copy === uri ? copy : copy.replace(SIZE_SUFFIX, '$&_crop_center');
}

/**
 * Sizes a product image for a slot of the given width. The same slot always results in the same URL, so that an image
 * can be prefetched.
 */
export function resizeProductImage(
  image: ProductImage | ImageRequireSource,
  containerWidth: number,
  pixelRatio?: number,
): SizedProductImage {
  const record: ProductImage = typeof image === 'number' ? {} : image;
  const { width, height } = record;
  const productImageWidth = Math.floor(containerWidth) - PRODUCT_IMAGE_INSET;
  const productImageHeight = Math.floor(productImageWidth * (width && height ? height / width : 1));
  const uri = resizeShopifyImageURI(record.uri, productImageWidth, productImageHeight, pixelRatio);
  const sizes = { productImageWidth, productImageHeight };
  if (!uri) return { ...sizes, productImageResized: image };
  const productImageResized = { ...record, uri };
  return { ...sizes, productImageResized, productImageResizedSource: { ...productImageResized } };
}
