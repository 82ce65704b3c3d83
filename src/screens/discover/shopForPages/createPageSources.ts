import { lazySource } from '@framework/app-builder/loader/lazySource';
import type { PageSources } from '@framework/app-builder/store/pageStore';
import { createPageCart } from './pageCart';

const loadBag = async () => (await import('./bagForPages')).bagForPages;
const loadAccount = async () => (await import('./pageAccount')).pageAccount;

/**
 * Creates the sources of a published page's data: the shop of the current region, as the app's own screens show it, with
 * the app's own bag and customer. Pages can't access any part of the shop that isn't listed here.
 */
export const createPageSources = () =>
  ({
    account: { shop: lazySource(loadAccount, 'fetch', 'logout') },
    cart: {
      shop: {
        cart: createPageCart(),
        ...lazySource(loadBag, 'addCartItem', 'prepareCheckout', 'removeCartItem', 'updateCartItem'),
      },
    },
    legacy: {
      shop: {
        ...lazySource(() => import('./legacyProducts'), 'fetchCategory', 'fetchProduct'),
        ...lazySource(() => import('./legacyLists'), 'fetchProductIndex'),
      },
    },
    product: {
      shop: {
        ...lazySource(() => import('./pageProducts'), 'fetchProduct'),
        ...lazySource(() => import('./pageCategories'), 'fetchCategory'),
      },
    },
    search: {
      shop: lazySource(
        () => import('./pageLists'),
        'fetchBrandSuggestions',
        'fetchCategorySuggestions',
        'fetchProductIndex',
        'fetchProductResults',
        'fetchProductSuggestions',
        'fetchQuerySuggestions',
      ),
    },
  }) satisfies PageSources;
