import { fetchFilterTags } from '@/commerce/customer-account/fetchCustomerTags';
import { filterProductsByTags, shouldShowProduct } from '@/commerce/products/visibility';

/**
 * Of some products those that the app would show to this customer. Whatever a page names: what is kept for members is theirs
 * alone, and what is drawn by lot is not sold.
 */
export async function filterShown<T extends { tags?: string[] }>(products: readonly T[]): Promise<T[]> {
  const isForAll = products.every((product) => shouldShowProduct(product));
  return filterProductsByTags(products, isForAll ? [] : await fetchFilterTags());
}
