import { useProductIndexQuery } from '@/commerce/products/queries/useProductIndexQuery';
import type { CorlaProduct } from '@/commerce/records/CorlaProduct';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';

const ENOUGH = 4;

/** The related products that can be bought; where these are few, some of the shop's own choice fill the row. */
export function useRecommendations(relatedProducts: readonly CorlaProduct[] | undefined) {
  const { data, isLoading } = useProductIndexQuery({
    categoryId: 'cart',
    enabled: relatedProducts !== undefined,
  });
  const related = relatedProducts?.filter(({ available }) => available) ?? [];
  const chosen =
    infiniteDataToData(data, (page) => page?.products)?.filter(({ available }) => available) ?? [];
  const missing = Math.max(0, ENOUGH - related.length);
  return { isLoading, products: [...related, ...chosen.slice(0, missing)] };
}
