import { connectApp } from '@services/testing/connectApp';
import { productQuery } from '@/commerce/products/queries/productQuery';
import { explainFailure } from '@/core/changes/explainFailure';
import { fetchAndSyncLocale } from '@/core/locale/getLocale';
import { queryClient } from '@/core/query/queryClient';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { setStorageValue } from '@/core/storage/storage';
import { addToCart, destroyCart, updateCartItemQty } from '@/customer/cart/cart';
import { getCartOrThrow } from '@/customer/cart/getCartOrThrow';
import { resetShopClients } from '@/customer/cart/resetShopClients';
import { store } from '@/state/store';
import { runWithoutScreens } from './runWithoutScreens';
import { createTestClock } from './testClock';

export type AsyncAction = () => Promise<unknown>;

export const NO_RESPONSE = expect.stringMatching(/^There is no answer.*again\.$/);

/** Selects the country whose prices the shopper pays. */
export async function chooseCountry(country: string): Promise<void> {
  await setStorageValue(AsyncStorageKeys.CurrencyCountry, country);
  await fetchAndSyncLocale();
  await resetShopClients();
}

/** Finds a product of the shop, and returns the function that adds it to the bag. */
async function findProduct(handle: string) {
  const product = await productQuery(handle).fetch();
  const variantId = product?.variants?.find(({ available }) => available)?.id;
  if (!product || !variantId) throw new Error(`The shop has no such product: ${handle}`);
  const add = (quantity?: number) => getCartOrThrow(addToCart(variantId, product, quantity));
  return { add, variantId };
}

/**
 * Simulates presses on a test clock, while the services are busy, late or unreachable. The first handle is that of the
 * product which fills the bag. Call this before the app creates its clients. It applies to the whole file.
 */
export function simulatePresses(...handles: readonly string[]) {
  const services = connectApp();
  const time = createTestClock();
  const products: Awaited<ReturnType<typeof findProduct>>[] = [];
  const getProduct = (index = 0) => {
    const product = products[index];
    if (!product) throw new Error('The test has no such product.');
    return product;
  };
  const add = (quantity?: number) => getProduct().add(quantity);

  beforeAll(async () => {
    await runWithoutScreens();
    products.push(...(await Promise.all(handles.map(findProduct))));
  });
  /** Finishes the waits of a test before the next one. */
  afterEach(async () => {
    time.delayResponses(0);
    await time.skipMinutes(5);
    queryClient.clear();
  });

  return {
    services,
    time,
    getProduct,
    add,
    /** Sets the quantity of the first line in the bag. */
    setQuantity(quantity: number) {
      const [line] = store.getState().cart.data.value?.items ?? [];
      return getCartOrThrow(updateCartItemQty(line?.id ?? '', quantity));
    },
    async fillBag(count: number): Promise<void> {
      await time.finish(destroyCart());
      for (let added = 0; added < count; added += 1) await time.finish(add());
    },
    /** Presses, and returns the seconds until the outcome, and the message if it failed. */
    async press(work: AsyncAction) {
      const start = performance.now();
      const message = await time.finish(work().then(() => undefined, explainFailure));
      return { seconds: (performance.now() - start) / 1000, message };
    },
  };
}
