import * as turns from '@framework/storage/runExclusive';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { runWithoutScreens } from '@tests/harness/runWithoutScreens';
import { productQuery } from '@/commerce/products/queries/productQuery';
import { invalidateBag } from '@/commerce/storefront/cart/bagCache';
import * as storedBags from '@/commerce/storefront/cart/storedBags';
import { endSessionForRestart } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { addToCart } from '@/customer/cart/cart';
import { store } from '@/state/store';

const services = connectApp();

// An endless loop would block all timers, so these mocks stop it.
test('an addition to the bag during a restart of the app is tried only once, not in an endless loop', async () => {
  await runWithoutScreens();
  await authorizeCustomer(services, 'june@corla.test');
  await syncCustomerAccountAuthState();
  const product = (await productQuery('cove-tote-olive').fetch()) ?? undefined;
  const variantId = product?.variants?.find(({ available }) => available)?.id ?? '';
  await addToCart(variantId, product);
  let count = 0;
  const run = turns.runExclusive;
  jest.spyOn(turns, 'runExclusive').mockImplementation((name, task) => {
    if (name === 'bag') count += 1;
    return count > 100 ? new Promise(() => {}) : run(name, task);
  });
  let readCount = 0;
  const { hasStoredCart } = storedBags;
  jest.spyOn(storedBags, 'hasStoredCart').mockImplementation(() => {
    readCount += 1;
    if (readCount > 100) store.replaceReducer((state = store.getState()) => state);
    return hasStoredCart();
  });
  endSessionForRestart();
  // The response to an earlier press is lost.
  invalidateBag();
  await addToCart(variantId, product);
  await delay(300);
  expect(count).toBe(1);
  expect(readCount).toBeLessThan(3);
});
