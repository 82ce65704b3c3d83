import { markAvailability } from '@framework/app-builder/repeaters/selectedProduct';
import type { LegacyProduct } from '@framework/shop-records/legacy/LegacyProduct';
import type { LegacyProductIndex } from '@framework/shop-records/legacy/LegacyProductIndex';
import type { ProductQuery } from '@framework/shop-records/legacy/ProductQuery';
import { ShopifyAPIError } from '@framework/shop-records/legacy/ShopifyAPIError';
import { filterVisibleProducts } from '@/commerce/products/filterVisibleProducts';
import { isSizeOption } from '@/commerce/products/options';
import { ProductNotFoundError } from '@/commerce/products/ProductNotFoundError';
import { removeHiddenPrices } from '@/commerce/products/priceRange';
import { fetchShopifyProduct } from '@/commerce/products/queries/fetchShopifyProduct';
import { findNewHandle } from '@/commerce/products/queries/loadWithRedirects';
import { legacyShop } from '@/commerce/storefront/shop';
import { fillResultPage } from './fillResultPage';
import { searchForLegacyPage } from './legacySearch';
import { SIZE_ALIAS } from './pageProducts';

/*
 * Products for the first version of published pages' components, such as `ProductZone` (not `ProductZoneV2`). They use
 * legacy records.
 */

export const { fetchCategory } = legacyShop;

/** Loads a product, whose handle may have changed. */
async function fetchByHandle(idOrHandle: string): Promise<LegacyProduct> {
  try {
    return await legacyShop.fetchProduct(idOrHandle);
  } catch (error) {
    if (!(error instanceof ShopifyAPIError)) throw error;
    const product = await fetchShopifyProduct({ productId: idOrHandle });
    if (!product) throw error;
    return legacyShop.fetchProduct(product.id);
  }
}

export async function fetchProduct(id: string): Promise<LegacyProduct> {
  const [visibleProduct] = await filterVisibleProducts([await fetchByHandle(id)]);
  if (!visibleProduct) throw new ProductNotFoundError();
  const variants = visibleProduct.variants?.map((variant) => ({
    ...variant,
    optionValues: variant.optionValues.map((option) =>
      isSizeOption({ id: option.name }) ? { ...option, alias: SIZE_ALIAS } : option,
    ),
  }));
  return markAvailability(removeHiddenPrices({ ...visibleProduct, variants }));
}

/** Loads a page of search results, or of a collection, whose handle may have changed. */
async function fetchIndex(query: ProductQuery): Promise<LegacyProductIndex> {
  if (query.keyword) return searchForLegacyPage(query);
  try {
    return await legacyShop.fetchProductIndex(query);
  } catch (error) {
    if (!(error instanceof ShopifyAPIError)) throw error;
    const handle = await findNewHandle(query.handle || query.categoryId || '', 'collections');
    if (!handle) throw error;
    return legacyShop.fetchProductIndex({ ...query, categoryId: undefined, handle });
  }
}

export async function fetchProductIndex(query: ProductQuery): Promise<LegacyProductIndex> {
  const { pageData, products } = await fillResultPage(query, async (cursors) => {
    const index = await fetchIndex({
      ...query,
      nextCursor: undefined,
      prevCursor: undefined,
      ...cursors,
    });
    const visibleProducts = await filterVisibleProducts(index.products);
    return { pageData: index, products: visibleProducts.map(removeHiddenPrices) };
  });
  return { ...pageData, products: products.map(markAvailability) };
}
