import { filterShown } from '@/commerce/products/filterShown';
import { isSize } from '@/commerce/products/options';
import { fetchShopifyProduct, productQuery } from '@/commerce/products/queries/fetchShopifyProduct';
import { Refusal } from '@/core/changes/Refusal';
import { i18n, keys } from '@/i18n/i18n';

/** The name by which pages find the size in every region. */
export const SIZE = 'Size';

/**
 * Gives a published page what is known of a product, or else reads it, for the bag and the product's own screen, too. The
 * page hears of news behind that.
 */
export async function fetchProduct({ id }: { id: string }) {
  const product = await fetchShopifyProduct({ productId: id });
  void productQuery(id).prepare();
  const [shown] = await filterShown(product ? [product] : []);
  if (!shown) throw new Refusal(i18n.string(keys.pdp.notAvailable2));
  const options = shown.options.map((option) => (isSize(option) ? { ...option, alias: SIZE } : option));
  return { ...shown, options };
}
