import { fetchFilterTags } from '@/commerce/customer-account/fetchCustomerTags';
import { filterProductsByTags, shouldShowProduct } from './visibility';

/**
 * Returns the products that the app would show to this customer, whoever names them: products for members are shown to
 * members only, and those of drawings are not sold.
 */
export async function filterShown<T extends { tags?: string[] }>(products: readonly T[]): Promise<T[]> {
  const isForAll = products.every((product) => shouldShowProduct(product));
  return filterProductsByTags(products, isForAll ? [] : await fetchFilterTags());
}
