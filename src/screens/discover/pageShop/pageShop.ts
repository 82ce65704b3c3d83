import { withKnownCursors } from '@framework/app-builder/integrations/search/withKnownCursors';
import { shopifyContainer } from '@framework/commerce-integration/shopifyContainer';
import { cacheProduct } from '@/commerce/products/queries/productCache';
import { shopifyDataSourcePromise } from '@/commerce/storefront/dataSources';
import { during } from '@/core/session/session';
import { pageAccount } from './pageAccount';
import { pageBag } from './pageBag';

/**
 * What published pages sell from: the shop of the region in force, as the app's own screens see it, with the app's own bag
 * and customer. No page has a second one of either.
 */
export async function loadPageShop() {
  const source = await shopifyDataSourcePromise;
  const shop = withKnownCursors({
    ...source,
    ...pageAccount,
    ...pageBag,
    /** What has been seen here is there at once when it is put into the bag, or opened in the app. */
    async fetchProduct(input: Parameters<typeof source.fetchProduct>[0]) {
      const product = await during(source.fetchProduct(input));
      cacheProduct(product);
      return product;
    },
  });
  return { ...shopifyContainer, create: () => shop };
}
