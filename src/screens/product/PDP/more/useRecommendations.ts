import { useProductIndexQuery } from '@/commerce/products/queries/useProductIndexQuery';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';

const ENOUGH = 4;

/**
 * The related products that can be bought; where these are few, others of the shop's own choice fill the row. The
 * product of the page is not among them.
 */
export function useRecommendations(productId: string, relatedProducts: readonly CorlaProduct[] | undefined) {
  const isOffered = ({ available, id }: CorlaProduct) => available === true && id !== productId;
  const related = relatedProducts?.filter(isOffered) ?? [];
  const missing = Math.max(0, ENOUGH - related.length);
  const { data, isLoading } = useProductIndexQuery({
    categoryId: 'cart',
    enabled: relatedProducts !== undefined && missing > 0,
  });
  const selected = infiniteDataToData(data, (page) => page?.products) ?? [];
  const others = selected.filter(
    (product) => isOffered(product) && !related.some(({ id }) => id === product.id),
  );
  return { isLoading, products: [...related, ...others.slice(0, missing)] };
}
