import { fetchShopifyProduct } from '@/commerce/products/queries/fetchShopifyProduct';
import { Refusal } from '@/core/changes/Refusal';
import { i18n, keys } from '@/i18n/i18n';
import type { PageProduct } from '@/records/shop/CorlaProduct';
import { filterShown } from './filterShown';

/** Reads a product for a published page. It is in the cache then, for the bag and for the product's own screen. */
export async function fetchProduct({ id }: { id: string }): Promise<PageProduct> {
  const product = await fetchShopifyProduct({ productId: id, refetch: 'always' });
  const [shown] = await filterShown(product ? [product] : []);
  if (!shown) throw new Refusal(i18n.string(keys.pdp.notAvailable2));
  return shown;
}
