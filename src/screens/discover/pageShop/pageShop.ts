import type { Implementation } from '@framework/app-builder/integrations/kit/domainActions';
import { withKnownCursors } from '@framework/app-builder/integrations/search/withKnownCursors';
import { lateSource } from '@framework/app-builder/loader/lateSource';

const loadBag = async () => (await import('./pageBag')).pageBag;
const loadCustomer = async () => (await import('./pageAccount')).pageAccount;

/**
 * The shop for published pages: that of the current region, as the app's own screens see it, with the app's own bag and
 * customer. Pages can use no other part of the shop than those listed here.
 */
export function openPageShop() {
  const shop = withKnownCursors({
    account: lateSource(loadCustomer, 'fetch', 'logout'),
    ...lateSource(loadBag, 'addCartItem', 'fetchCart', 'prepareCheckout', 'removeCartItem', 'updateCartItem'),
    ...lateSource(() => import('./pageProducts'), 'fetchProduct'),
    ...lateSource(() => import('@/commerce/storefront/shop'), 'fetchCategory'),
    ...lateSource(
      () => import('./pageLists'),
      'fetchBrandSuggestions',
      'fetchCategorySuggestions',
      'fetchProductIndex',
      'fetchProductResults',
      'fetchProductSuggestions',
      'fetchQuerySuggestions',
    ),
  });
  return {
    domains: ['account', 'cart', 'product', 'search'],
    implementationName: 'app',
    create: () => shop,
  } satisfies Implementation;
}
