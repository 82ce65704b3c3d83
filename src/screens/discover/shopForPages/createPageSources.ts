import type { AsyncState } from '@framework/app-builder/async/asyncState';
import type { Cart, CartImplementation } from '@framework/app-builder/integrations/cart/CartImplementation';
import type { PageSources } from '@framework/app-builder/loader/createPageStore';
import { lazySource } from '@framework/app-builder/loader/lazySource';
import { normalizeCart } from '@framework/shop-records/cart/normalizeCart';
import { i18n, keys } from '@/i18n/i18n';
import { getCart, getCartError } from '@/state/selectors/cart';
import { store } from '@/state/store';

const loadBag = async () => (await import('./bagForPages')).bagForPages;
const loadAccount = async () => (await import('./pageAccount')).pageAccount;

/** Returns the bag in the global store, in the format of published pages. */
function createPageCart(): CartImplementation['cart'] {
  let lastSource: unknown;
  let cart: AsyncState<Cart> = { status: 'loading', payload: undefined };
  return {
    get state() {
      const bag = getCart(store.getState());
      const source = bag ?? getCartError(store.getState());
      if (source === lastSource) return cart;
      lastSource = source;
      if (bag) cart = { status: 'success', payload: bag.data && normalizeCart(bag.data) };
      else if (source !== undefined)
        cart = { status: 'failure', payload: undefined, failure: i18n.string(keys.errors.noAnswer) };
      // The bag was paid for. A failure stays visible until the next response.
      else if (cart.status === 'success') cart = { status: 'success', payload: undefined };
      return cart;
    },
    subscribe: store.subscribe,
  };
}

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
      shop: lazySource(
        () => import('./legacyPageProducts'),
        'fetchCategory',
        'fetchProduct',
        'fetchProductIndex',
      ),
    },
    product: {
      shop: {
        ...lazySource(() => import('./pageProducts'), 'fetchProduct'),
        ...lazySource(() => import('@/commerce/storefront/shop'), 'fetchCategory'),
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
