import { fetchFilterTags } from '@/commerce/customer-account/fetchCustomerTags';
import { filterProductsByTags, shouldShowProduct } from './visibility';

/**
 * Returns the products that this customer may see, whatever their source: products for members only for members, and
 * none of drawings, since those are not sold.
 */
export async function filterShown<T extends { tags?: string[] }>(products: readonly T[]): Promise<T[]> {
  const isForAll = products.every((product) => shouldShowProduct(product));
  return filterProductsByTags(products, isForAll ? [] : await fetchFilterTags());
}
