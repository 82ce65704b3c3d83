import type { PageSources } from '@framework/app-builder/store/pageStore';
import { createPageCart } from './pageCart';

type Operation = (...input: never[]) => unknown;

/**
 * Creates a commerce source whose code loads with the first call, so that pages without products don't wait for it. If
 * it fails to load, the call fails, and the next one retries.
 */
const lazySource = <N extends string, S extends Readonly<Record<N, Operation>>>(
  load: () => Promise<S>,
  ...operations: readonly N[]
) =>
  Object.fromEntries(
    operations.map((name) => [name, async (...input: never[]) => (await load())[name](...input)]),
  ) as Pick<S, N>;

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
