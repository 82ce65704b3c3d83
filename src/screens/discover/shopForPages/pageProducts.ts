import { isSizeOption } from '@/commerce/products/options';
import { productQuery } from '@/commerce/products/queries/productQuery';
import { filterVisibleProducts } from '@/commerce/products/visibility';
import { ProductNotFoundError } from '@/commerce/storefront/shop';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { i18n, keys } from '@/i18n/i18n';
import type { FullProduct } from '@/records/shop/CorlaProduct';
import type { RefetchMode } from '@/state/query/defineQuery';

/** The name under which pages find the size option in every region. */
export const SIZE_ALIAS = 'Size';

/** Returns a cached product, or loads it. Throws if this customer may not see it. */
export async function fetchVisibleProduct(productId: string, refetch?: RefetchMode): Promise<FullProduct> {
  const product = await productQuery(productId)
    .fetch({ refetch })
    .catch((error) => {
      if (!(error instanceof ProductNotFoundError)) throw error;
    });
  const [visibleProduct] = await filterVisibleProducts(product ? [product] : []);
  if (!visibleProduct) throw new ExplainedError(i18n.string(keys.pdp.notAvailable2));
  return visibleProduct;
}

/** Returns a product for a published page, from the cache that the bag and the product's own screen also use. */
export async function fetchProduct({ id }: { id: string }) {
  const visibleProduct = await fetchVisibleProduct(id);
  const options = visibleProduct.options.map((option) =>
    isSizeOption(option) ? { ...option, alias: SIZE_ALIAS } : option,
  );
  return { ...visibleProduct, options };
}
