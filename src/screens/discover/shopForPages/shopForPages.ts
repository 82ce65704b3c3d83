import { withoutStaleCursors } from '@framework/app-builder/integrations/search/withoutStaleCursors';
import type { PageSources } from '@framework/app-builder/loader/createPageStore';
import { lazySource } from '@framework/app-builder/loader/lazySource';

const loadBag = async () => (await import('./bagForPages')).bagForPages;
const loadAccount = async () => (await import('./pageAccount')).pageAccount;

/**
 * Creates the shop for published pages: that of the current region, as the app's own screens show it, with the app's
 * own bag and customer. Pages can't access any part of the shop that isn't listed here.
 */
export function createShopForPages() {
  const shop = withoutStaleCursors({
    account: lazySource(loadAccount, 'fetch', 'logout'),
    ...lazySource(loadBag, 'addCartItem', 'fetchCart', 'prepareCheckout', 'removeCartItem', 'updateCartItem'),
    ...lazySource(() => import('./pageProducts'), 'fetchProduct'),
    ...lazySource(() => import('@/commerce/storefront/shop'), 'fetchCategory'),
    ...lazySource(
      () => import('./pageLists'),
      'fetchBrandSuggestions',
      'fetchCategorySuggestions',
      'fetchProductIndex',
      'fetchProductResults',
      'fetchProductSuggestions',
      'fetchQuerySuggestions',
    ),
  });
  return { account: { shop }, cart: { shop }, product: { shop }, search: { shop } } satisfies PageSources;
}
