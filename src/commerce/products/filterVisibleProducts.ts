import { fetchCustomerTagsOrCached } from '@/commerce/customer-account/fetchCustomerTags';
import { filterProductsByTags, shouldShowProduct } from './visibility';

/**
 * Returns the products that this customer may see. Removes products of drawings, which are not sold, and products for
 * members that the customer has no access to.
 */
export async function filterVisibleProducts<T extends { tags?: string[] }>(
  products: readonly T[],
): Promise<T[]> {
  const isForAll = products.every((product) => shouldShowProduct(product));
  return filterProductsByTags(products, isForAll ? [] : await fetchCustomerTagsOrCached());
}
