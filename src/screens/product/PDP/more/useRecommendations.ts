import { useProductIndexQuery } from '@/commerce/products/queries/useProductIndexQuery';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';

const ENOUGH = 4;

const isForSale = ({ available }: CorlaProduct): boolean => available === true;

/** The related products that can be bought; where these are few, some of the shop's own choice fill the row. */
export function useRecommendations(relatedProducts: readonly CorlaProduct[] | undefined) {
  const related = relatedProducts?.filter(isForSale) ?? [];
  const missing = Math.max(0, ENOUGH - related.length);
  const { data, isLoading } = useProductIndexQuery({
    categoryId: 'cart',
    enabled: relatedProducts !== undefined && missing > 0,
  });
  const chosen = infiniteDataToData(data, (page) => page?.products)?.filter(isForSale) ?? [];
  return { isLoading, products: [...related, ...chosen.slice(0, missing)] };
}
