import * as turns from '@framework/storage/runExclusive';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { runWithoutScreens } from '@tests/harness/runWithoutScreens';
import { productQuery } from '@/commerce/products/queries/fetchShopifyProduct';
import { endSessionForRestart } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { addToCart } from '@/customer/cart/cart';
import { store } from '@/state/store';

const services = connectApp();

test('an addition to the bag during a restart of the app is tried only once, not in an endless loop', async () => {
  await runWithoutScreens();
  await authorizeCustomer(services, 'june@corla.test');
  await syncCustomerAccountAuthState(store.dispatch);
  const product = (await productQuery('cove-tote-olive').fetch()) ?? undefined;
  const variantId = product?.variants?.find(({ available }) => available)?.id ?? '';
  await addToCart(store.dispatch, variantId, product);
  let count = 0;
  const run = turns.runExclusive;
  jest.spyOn(turns, 'runExclusive').mockImplementation((name, task) => {
    if (name === 'bag') count += 1;
    // An endless loop would block all timers.
    return count > 100 ? new Promise(() => {}) : run(name, task);
  });
  endSessionForRestart();
  await addToCart(store.dispatch, variantId, product);
  await delay(300);
  expect(count).toBe(1);
});
