import { fetchShopifyProduct } from '@/commerce/products/queries/fetchShopifyProduct';
import { Refusal } from '@/core/changes/Refusal';
import { i18n, keys } from '@/i18n/i18n';
import type { PageProduct } from '@/records/shop/CorlaProduct';
import { filterShown } from './filterShown';

/** What has been seen on a page is there at once when it is put into the bag, or opened in the app. */
export async function fetchProduct({ id }: { id: string }): Promise<PageProduct> {
  const product = await fetchShopifyProduct({ productId: id, refetch: 'always' });
  const [shown] = await filterShown(product ? [product] : []);
  if (!shown) throw new Refusal(i18n.string(keys.pdp.notAvailable2));
  return shown;
}
