import { signInToApp } from '@services/testing/signInToApp';
import type { Running } from '@services/testing/startServices';
import { startServicesForApp } from '@services/testing/startServicesForApp';
import { runHook } from '@tests/harness/runHook';
import { handOverStore } from '@/app/launch/handOverStore';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { store } from '@/state/store';
import { useCustomerDiscountFeature, useCustomerMetafieldsQuery } from './queries';

let running: Running;
beforeAll(async () => {
  running = await startServicesForApp();
  handOverStore(store);
});
afterAll(() => running.close());

test('the data for discounts is fetched once the customer is signed in', async () => {
  const discounts = runHook(() => ({
    scope: useCustomerDiscountFeature().scope,
    metafields: useCustomerMetafieldsQuery().data,
  }));
  await discounts.until(() => true);
  await signInToApp(running, 'noor@corla.test');
  expect(discounts.getCurrent()).toEqual({ scope: undefined, metafields: undefined });
  await syncCustomerAccountAuthState(store.dispatch);
  const { metafields } = await discounts.until(({ scope, metafields }) => scope && metafields);
  expect(metafields).toContainEqual(expect.objectContaining({ key: 'customer_tiers' }));
  discounts.close();
});
