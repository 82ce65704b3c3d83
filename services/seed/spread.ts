import type { Product } from './catalogue';

export const canBeBought = ({ isPlaceholder, isSoldOut, tags }: Product) =>
  !isPlaceholder && !isSoldOut && !tags.includes('coming-soon') && !tags.includes('In Store Only');

/** The minimum number of other products between two colors of a style, if there are enough. */
const MIN_DISTANCE = 4;

export function spread(products: readonly Product[]): readonly Product[] {
  const waiting = [...products];
  const shelf: Product[] = [];
  for (let [first] = waiting; first; [first] = waiting) {
    const isForSale = canBeBought(first);
    const recentStyles = shelf.slice(-MIN_DISTANCE).map(({ style }) => style);
    const next = waiting.findIndex(
      (product) => !recentStyles.includes(product.style) && canBeBought(product) === isForSale,
    );
    shelf.push(...waiting.splice(Math.max(next, 0), 1));
  }
  return shelf;
}
