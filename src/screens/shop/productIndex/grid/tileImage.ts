import { preloadImages } from '@platform/media/cachedImage';
import { Dimensions } from 'react-native';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { resizeProductImage } from '@/theme/imageSizing';
import { assetsImages } from '@/theme/images/assetsImages';
import { getGrid } from './useGrid';

const IMAGE_SCALE = 1.5;
/** The number of rows initially visible on a phone. */
const VISIBLE_ROWS = 3;

/** Returns the image of a product's tile in the size that fits the column. */
export const getTileImage = ({ images }: Pick<CorlaProduct, 'images'>, cellWidth: number) =>
  resizeProductImage(images[0] ?? assetsImages.imagePlaceholder2, cellWidth, IMAGE_SCALE);

/** Preloads the images of a list's first tiles. */
export function preloadTileImages(products: readonly CorlaProduct[]): Promise<void> {
  const { cellWidth, columns } = getGrid(Dimensions.get('window').width);
  return preloadImages(
    products
      .slice(0, VISIBLE_ROWS * columns)
      .flatMap((product) => getTileImage(product, cellWidth).productImageResizedSource?.uri ?? []),
  );
}
