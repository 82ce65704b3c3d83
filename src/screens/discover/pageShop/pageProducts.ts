import { filterShown } from '@/commerce/products/filterShown';
import { isSize } from '@/commerce/products/options';
import { ProductMissingError } from '@/commerce/products/ProductMissingError';
import { fetchShopifyProduct } from '@/commerce/products/queries/fetchShopifyProduct';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { i18n, keys } from '@/i18n/i18n';
import type { PageProduct } from '@/records/shop/CorlaProduct';
import type { RefetchMode } from '@/state/query/defineQuery';

/** The name under which pages find the size option in every region. */
export const SIZE = 'Size';

/** Returns a cached product, or loads it. Throws if this customer may not see it. */
export async function readShown(productId: string, refetch?: RefetchMode): Promise<PageProduct> {
  const product = await fetchShopifyProduct({ productId, refetch }).catch((error) => {
    if (!(error instanceof ProductMissingError)) throw error;
  });
  const [shown] = await filterShown(product ? [product] : []);
  if (!shown) throw new ExplainedError(i18n.string(keys.pdp.notAvailable2));
  return shown;
}

/** Returns a product for a published page, from the cache that the bag and the product's own screen also use. */
export async function fetchProduct({ id }: { id: string }) {
  const shown = await readShown(id);
  const options = shown.options.map((option) => (isSize(option) ? { ...option, alias: SIZE } : option));
  return { ...shown, options };
}
