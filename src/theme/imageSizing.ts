import { content } from '@framework/env/env';
import { type ImageRequireSource, PixelRatio } from 'react-native';
import { BASE_PIP_ITEM_MARGIN } from '@/core/constants';

/** A picture's address, and its size in pixels if that is known. */
export type ProductImage = { uri?: string; width?: number; height?: number };

type SizedProductImage = {
  productImageWidth: number;
  productImageHeight: number;
  productImageResized: ProductImage | ImageRequireSource;
  productImageResizedSource?: ProductImage & { uri: string };
};

const EXTENSION = /\.(jpg|jpeg|png|webp|gif|bmp|tiff|svg)(?=\?|$)/;
const SIZE = /_\d+x\d+(?=\.\w+(\?|$))/;
const PRODUCT_IMAGE_INSET = 2 * (BASE_PIP_ITEM_MARGIN + 2);

/** The address of a smaller copy, for a size in layout points. Only the platform's image host has such copies. */
export function resizeShopifyImageURI(
  uri: string | undefined,
  width: number,
  height: number,
  pixelRatio: number = PixelRatio.get(),
): string | undefined {
  if (!uri?.includes(content.imageCdnHost)) return uri;
  const size = `_${Math.round(width * pixelRatio)}x${Math.round(height * pixelRatio)}`;
  return uri.replace(EXTENSION, `${size}$&`);
}

/** The address of the full-size picture behind a copy. */
export const getWholePictureURI = (uri: string): string =>
  uri.includes(content.imageCdnHost) ? uri.replace(SIZE, '') : uri;

/** The host's limit for the sides of a copy, in pixels. */
const LARGEST = 5000;

/** The address of a copy of this width, in layout points, whatever its height. */
export function getPictureOfWidth(uri: string, width: number): string {
  const pixels = Math.round(width * PixelRatio.get());
  return resizeShopifyImageURI(getWholePictureURI(uri), pixels, LARGEST, 1) ?? uri;
}

/**
 * Sizes a product picture for a slot of the given width. The same slot always gives the same address, so that a picture
 * can be loaded ahead.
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
