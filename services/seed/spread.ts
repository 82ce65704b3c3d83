import type { Product } from './catalog';

export const canBeBought = ({ isPlaceholder, isSoldOut, tags }: Product) =>
  !isPlaceholder && !isSoldOut && !tags.includes('coming-soon') && !tags.includes('In Store Only');

/** The minimum number of other products between two colors of a style, if there are enough. */
const MIN_DISTANCE = 4;

/** Sorts products so that the colors of a style are not next to each other. */
export function spreadStyles(products: readonly Product[]): readonly Product[] {
  const remaining = [...products];
  const sorted: Product[] = [];
  for (let [first] = remaining; first; [first] = remaining) {
    const isForSale = canBeBought(first);
    const recentStyles = sorted.slice(-MIN_DISTANCE).map(({ style }) => style);
    const next = remaining.findIndex(
      (product) => !recentStyles.includes(product.style) && canBeBought(product) === isForSale,
    );
    sorted.push(...remaining.splice(Math.max(next, 0), 1));
  }
  return sorted;
}
