import { setTimeout as wait } from 'node:timers/promises';
import { decodeId } from '@framework/storefront-api/ids';
import { allProducts } from '@services/seed/products';
import type { TestServices } from '@services/testing/connectServices';
import { payForCart } from '@services/testing/payForCart';
import { IDBFactory } from 'fake-indexeddb';
import type { REGION } from '@/core/enums/regions';
import { openFeed } from './feed';
import { openLists } from './lists';
import type { Outcome } from './memory';
import { openPages } from './page';
import { inspectAll } from './traces';

/* Runs the app's own modules like a shopper. Each call of `openApp` is a restart without the previous memory. */

export type Customer = 'june' | 'theo';

/** The shop's own message for its sale rule. */
export const SALE_RULE = 'Only a few per customer during the sale.';

/** The device's location: one of the retailer's own stores. */
const STORE = { id: '301', latitude: 40.7203, longitude: -74.0049 };

export function wipeDevice(): void {
  globalThis.indexedDB = new IDBFactory();
  for (const key of Object.keys(localStorage)) localStorage.removeItem(key);
  Object.assign(globalThis, { location: { assign: () => {} } });
  Object.assign(navigator, {
    geolocation: { getCurrentPosition: (succeed: (at: object) => void) => succeed({ coords: STORE }) },
    permissions: { query: async () => ({ state: 'granted' }) },
  });
}

export type ProductIds = { handle: string; productId: string; variantId: string };

/** Two products of each region, for the bag and the wishlist. */
const productsByRegion = new Map<REGION, Promise<ProductIds[]>>();

async function fetchProducts(): Promise<ProductIds[]> {
  const selected: ProductIds[] = [];
  const { fetchProduct } = await import('@/commerce/storefront/shop');
  for (const { handle } of allProducts.filter(({ tags }) => tags.includes('web-exclusive'))) {
    const { id, variants } = await fetchProduct(handle);
    const variant = variants?.find(({ available }) => available);
    if (variant) selected.push({ handle, productId: id, variantId: variant.id });
    if (selected.length === 2) break;
  }
  return selected;
}

/** Finds the products once, before there is any trouble. */
function findProducts(region: REGION): Promise<ProductIds[]> {
  // The first request may come too late while this process is still loading modules.
  const pending = productsByRegion.get(region) ?? fetchProducts().catch(fetchProducts);
  productsByRegion.set(region, pending);
  return pending;
}

type Order = { shown: number; paid: number; isDearer: boolean };

type Quantities = { items: readonly { id: string; quantity: number }[] };

const describeQuantities = ({ items }: Quantities): string =>
  inspectAll(items.map(({ id, quantity }) => [id, quantity]));

/** Returns the total on the checkout's page. */
const readTotal = (page: string): number =>
  Number(/class="total">.*?<\/div>(.*?)</.exec(page)?.[1]?.replace(/[^\d.]/g, ''));

export type App = Awaited<ReturnType<typeof openApp>>;

/** The intervals of the running app, which end with it. */
const intervals = new Set<NodeJS.Timeout>();
const startInterval = globalThis.setInterval;
const startTrackedInterval = (run: () => void, ms?: number) => {
  const interval = startInterval(run, ms);
  intervals.add(interval);
  return interval;
};
globalThis.setInterval = Object.assign(startTrackedInterval, startInterval);

/** Whether each bag was a member's when it was first visible. */
const isMemberBag = new Map<string, boolean>();

/** Stops a closed app from refetching its bag. */
let stopCartRefetch = (): void => {};

/** Opens the app. Each change returns the outcome that the shopper sees. */
export async function openApp(services: TestServices, port: number) {
  for (const interval of intervals) clearInterval(interval);
  intervals.clear();
  stopCartRefetch();
  jest.resetModules();
  // The store's React bindings keep a context there for each copy of React, and so the whole closed app.
  Reflect.deleteProperty(globalThis, Symbol.for('react-redux-context'));
  const { connectAppTo } = await import('@services/testing/connectAppTo');
  connectAppTo(port);
  const { startCrashReporting } = await import('@/core/logging/startCrashReporting');
  startCrashReporting();
  const { startAttestation } = await import('@/core/network/appCheck');
  await startAttestation();
  const { store } = await import('@/state/store');
  const { launchApp } = await import('@/shell/launch/launchApp');
  await launchApp();
  const { getState } = store;
  const bag = await import('@/customer/cart/cart');
  const { delayCheckoutUntil } = await import('@/customer/cart/pendingChanges');
  const { explainBagFailure } = await import('@/customer/cart/getCartOrThrow');
  const { prepareCheckout } = await import('@/screens/bag/checkout/prepareCheckout');
  const { prepareWebCheckout } = await import('@/screens/bag/CheckoutWebView/prepareWebCheckout');
  const { keepCartCurrent } = await import('@/customer/cart/keepCartCurrent');
  stopCartRefetch = keepCartCurrent();
  const { waitForPendingSignOut } = await import('@/core/session/signOut');
  const { recordedCalls } = await import('@platform/vendors/recordedCalls');
  const { queryClient } = await import('@/core/query/queryClient');
  const { productIndexQuery } = await import('@/commerce/products/queries/useProductIndexQuery');
  const { NoResponseError } = await import('@/core/changes/NoResponseError');
  const { ExplainedError } = await import('@/core/changes/ExplainedError');
  const { explainFailure } = await import('@/core/changes/explainFailure');
  const { i18n, keys } = await import('@/i18n/i18n');
  const { ShopifyError } = await import('@/commerce/storefront/cart/ShopifyError');

  function explain(error: unknown): Outcome {
    if (error instanceof NoResponseError) return 'unknown';
    return error instanceof ExplainedError || error instanceof ShopifyError ? 'refused' : 'failed';
  }
  const attempt = (work: Promise<unknown>): Promise<Outcome> => work.then(() => 'done', explain);

  const isSignedIn = () => getState().auth.status === 'authenticated';
  const getBag = () => getState().cart.data;
  const getItems = () => getBag().value?.items ?? [];
  /** True while the bag must be refetched, so that its contents don't count. */
  const hasFailed = () => getBag().loading || Boolean(getBag().error);

  /** Whether the message for the shop's sale rule was missing. */
  let isLimitMessageMissing = false;
  async function changeBag(change: ReturnType<typeof bag.addToCart>): Promise<Outcome> {
    const { data, error } = await change;
    if (String(error).includes(SALE_RULE) && explainBagFailure(error) !== SALE_RULE)
      isLimitMessageMissing = true;
    return data ? 'done' : explain(error);
  }
  /** Whether another customer's bag was visible, even briefly. */
  let hasShownOtherBag = false;
  store.subscribe(() => {
    const { data, id, items = [] } = getBag().value ?? {};
    if (!id || !items.length) return;
    // While the identity service fails, the shop can't assign a new bag to its member.
    const isMembers = Boolean(data?.buyerIdentity.customer) || (isMemberBag.get(id) ?? isSignedIn());
    isMemberBag.set(id, isMembers);
    if (isMembers !== isSignedIn()) hasShownOtherBag = true;
  });
  /** The variants by the bag's displayed lines, and those with a notice that fewer are left. */
  const variants = new Map<string, string>();
  const shortages = new Set<string>();
  store.subscribe(() => {
    for (const { id, productId } of getItems()) variants.set(id, productId);
    for (const { lineId } of getState().cart.notices) {
      const variant = variants.get(lineId);
      if (variant) shortages.add(variant);
    }
  });
  const findLine = (variantId: string) => getItems().find(({ productId }) => productId === variantId)?.id;

  async function wish(action: 'add' | 'remove', productId: string): Promise<Outcome> {
    const { setInWishlist } = await import('@/backend/loyalty/wishlist/setInWishlist');
    return attempt(setInWishlist(productId, action === 'add'));
  }

  const feed = await openFeed(services);
  const pages = await openPages(services);

  /** The ways to the bag's checkout: the bag's own button, a link, and a published page, which opens first. */
  const checkoutOpeners = [
    async () => prepareCheckout,
    async () => async () => (await prepareWebCheckout())?.bag,
    pages.openCheckoutPage,
  ];

  /** The messages of a checkout that doesn't open, which say nothing about the bag. */
  const failureMessages = [keys.cart.isChanging, keys.errors.checkoutGeneric, keys.errors.noAnswer].map(
    (key) => i18n.string(key),
  );

  return {
    ...feed,
    ...pages,
    ...(await openLists(services, attempt)),
    findProducts,
    /** Waits until the bag is neither loading nor being changed. */
    async awaitBag(): Promise<void> {
      while (getBag().loading) await wait(5);
    },
    waitForPendingSignOut,
    isSignedIn,
    hasFailed,
    /** Returns the quantity of each variant in the displayed bag. */
    getLines: () => new Map(getItems().map(({ productId, quantity }) => [productId, quantity])),
    hasShownOtherBag: () => hasShownOtherBag,
    isLimitMessageMissing: () => isLimitMessageMissing,
    /** Returns the variants for which the bag has shown a reduced quantity since the last call. */
    takeShortages(): string[] {
      const reducedVariants = [...shortages];
      shortages.clear();
      bag.dismissCartNotices();
      return reducedVariants;
    },
    /** Changes the prices, the stock, the tags, the handles or the limits of the shop. */
    changeShop: services.setValue,
    /** Refetches a collection, like pull-to-refresh. */
    async browse(categoryId: string): Promise<Outcome> {
      const list = productIndexQuery({ categoryId });
      await list.invalidate();
      const data = await list.fetch().catch(() => undefined);
      return data?.pages[0]?.products.length ? 'done' : 'failed';
    },
    readBag: bag.fetchCart,
    /** Returns all data that is visible or cached. */
    getAllData: () => [
      getState(),
      queryClient
        .getQueryCache()
        .getAll()
        .map(({ state }) => state.data),
      feed.getReader(),
      Object.entries(localStorage),
    ],
    /** Returns the calls to the outside services. */
    getRecordedCalls: () => recordedCalls,

    async signIn(customer: Customer): Promise<boolean> {
      const { authorizeCustomer } = await import('@services/testing/authorizeCustomer');
      const { syncCustomerAccountAuthState } = await import(
        '@/customer/account/syncCustomerAccountAuthState'
      );
      try {
        await authorizeCustomer(services, `${customer}@corla.test`);
        return await syncCustomerAccountAuthState();
      } catch {
        return false;
      }
    },
    signOut: async () => (await import('@/customer/signOut/logout')).logout(),
    /** The app has to be opened again after this. */
    changeRegion: async (region: REGION) =>
      (await import('@/screens/start/region/changeRegion')).changeRegion(region),

    add: (variantId: string) => changeBag(bag.addToCart(variantId)),
    /** Does nothing for a missing line. */
    async setQuantity(variantId: string, quantity: number): Promise<Outcome> {
      const line = findLine(variantId);
      return line ? changeBag(bag.updateCartItemQty(line, quantity)) : 'refused';
    },
    async remove(variantId: string): Promise<Outcome> {
      const line = findLine(variantId);
      return line ? changeBag(bag.removeItemsFromCart(line)) : 'refused';
    },

    /**
     * Goes to the checkout by one of its entrances and pays, if it opens. Returns the displayed and the paid quantity,
     * and whether the shopper has seen a lower price; or "refused" if a message about the bag comes first. Without
     * `isReported`, the app isn't told of the payment, as if the connection was lost.
     */
    async pay(openerIndex: number, isReported: boolean): Promise<Order | 'failed' | 'refused'> {
      const press = await checkoutOpeners[openerIndex % checkoutOpeners.length]?.();
      const displayedBag = getBag().value;
      let text = '';
      const opened = await press?.().catch((error) => {
        text = explainFailure(error);
      });
      if (!opened?.items.length) return failureMessages.includes(text) ? 'failed' : 'refused';
      const checkoutUrl = new URL(opened.webviewCheckoutUrl ?? '');
      checkoutUrl.port = services.port;
      const page = await payForCart(services, checkoutUrl.href);
      const paid = [...page.matchAll(/ × (\d+)</g)].reduce((sum, [, count]) => sum + Number(count), 0);
      if (isReported) await bag.endCart(opened.id);
      await bag.fetchCart();
      const isSame =
        displayedBag !== undefined && describeQuantities(displayedBag) === describeQuantities(opened);
      return {
        shown: opened.itemCount ?? 0,
        paid,
        isDearer: isSame && readTotal(page) > Number(displayedBag?.subtotal?.value),
      };
    },

    /** Makes the bag expire, and returns whether the app reports that its contents are in another one. */
    async expireBag(): Promise<Outcome> {
      const expired = getBag().value;
      // A bag that must be refetched may have been paid for, which its checkout then shows.
      if (!expired?.items.length || hasFailed()) return 'done';
      await services.setValue('expiredCarts', [expired.id]);
      await bag.refillCart(expired);
      const isMoved = getState().cart.notices.some(
        ({ lineId, reason }) => reason === 'movedToNewBag' && lineId === expired.id,
      );
      return isMoved ? 'done' : 'unknown';
    },

    wish,
    /** Moves a line to the favorites. Returns both outcomes; the second one is missing if the line had to stay. */
    async moveToWishlist(variantId: string, productId: string): Promise<Outcome[]> {
      const line = findLine(variantId);
      if (!line) return [];
      const pressedAt = performance.now();
      const move = async () => {
        const outcome = await wish('add', productId);
        return outcome === 'done'
          ? [outcome, await changeBag(bag.updateCartItemQty(line, 0, pressedAt))]
          : [outcome];
      };
      return delayCheckoutUntil(move());
    },
    async readWishes(): Promise<string[]> {
      if (!isSignedIn()) {
        const { guestWishlistStorage } = await import('@/backend/loyalty/wishlist/guestWishlistStorage');
        return (await guestWishlistStorage.getProducts()).map(decodeId);
      }
      const { requestVosk } = await import('@/backend/client/requestVosk');
      const { wishlistQuery } = await import('@/backend/loyalty/wishlist/wishlist.documents');
      const { currentCustomer } = await requestVosk(wishlistQuery, { first: 50 });
      return currentCustomer?.wishlist?.edges?.flatMap(({ node }) => (node ? decodeId(node.id) : [])) ?? [];
    },

    async enter(drawingId: string): Promise<Outcome> {
      const { createInStoreDrawingEntry } = await import('@/backend/drawings/createInStoreDrawingEntry');
      const { getAppCheckToken } = await import('@/commerce/appCheckToken');
      const appCheckToken = (await getAppCheckToken()) ?? '';
      return attempt(createInStoreDrawingEntry(drawingId, STORE.id, 'none', appCheckToken));
    },
    async readEntries(): Promise<string[]> {
      const { requestVosk } = await import('@/backend/client/requestVosk');
      const { drawingEntriesQuery } = await import('@/backend/drawings/drawings.documents');
      const { drawingEntries } = await requestVosk(drawingEntriesQuery, { first: 50 });
      return drawingEntries?.edges?.flatMap(({ node }) => node?.drawing?.id ?? []) ?? [];
    },

    async saveAddress(street: string): Promise<Outcome> {
      const { saveCustomerAddress } = await import('@/customer/account/addresses');
      return attempt(saveCustomerAddress({ id: '', address1: street, countryCode: 'US' }));
    },
    async readAddresses(): Promise<string[]> {
      const { savedAddressesQuery } = await import('@/customer/account/addresses');
      const addresses = await savedAddressesQuery().fetch({ refetch: 'force' });
      return addresses?.map(({ address1 = '' }) => address1) ?? [];
    },
  };
}
