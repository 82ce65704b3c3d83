import {
  RECOMMENDATIONS_COLLECTION,
  useProductIndexQuery,
} from '@/commerce/products/queries/useProductIndexQuery';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';

const MIN_COUNT = 4;

/**
 * Returns the related products that can be bought. If there are too few, the shop's default recommendations fill the
 * row. Excludes the page's own product.
 */
export function useRecommendations(productId: string, relatedProducts: readonly CorlaProduct[] | undefined) {
  const isPurchasable = ({ available, id }: CorlaProduct) => available === true && id !== productId;
  const related = relatedProducts?.filter(isPurchasable) ?? [];
  const missingCount = Math.max(0, MIN_COUNT - related.length);
  const { data, isLoading } = useProductIndexQuery({
    categoryId: RECOMMENDATIONS_COLLECTION,
    enabled: relatedProducts !== undefined && missingCount > 0,
  });
  const defaultProducts = infiniteDataToData(data, (page) => page?.products) ?? [];
  const additionalProducts = defaultProducts.filter(
    (product) => isPurchasable(product) && !related.some(({ id }) => id === product.id),
  );
  return { isLoading, products: [...related, ...additionalProducts.slice(0, missingCount)] };
}
