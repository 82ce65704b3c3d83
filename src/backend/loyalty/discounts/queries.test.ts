import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { runHook } from '@tests/harness/runHook';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { injectStore } from '@/shell/launch/injectStore';
import { specialFeaturesQuery, useCustomerDiscountFeature, useCustomerMetafieldsQuery } from './queries';

const services = connectApp();
beforeAll(async () => {
  injectStore();
});

test('the data for discounts is fetched after the customer has signed in', async () => {
  const discounts = runHook(() => ({
    scope: useCustomerDiscountFeature().scope,
    metafields: useCustomerMetafieldsQuery().data,
  }));
  await discounts.until(() => true);
  await authorizeCustomer(services, 'noor@corla.test');
  expect(discounts.getCurrent()).toEqual({ scope: undefined, metafields: undefined });
  await syncCustomerAccountAuthState();
  const { metafields } = await discounts.until(({ scope, metafields }) => scope && metafields);
  expect(metafields).toContainEqual(expect.objectContaining({ key: 'customer_tiers' }));
  discounts.close();
});

test('a response without the special features is a failure, and the cached ones stay', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const query = specialFeaturesQuery();
  const cached = await query.fetch();
  const body = { data: { specialFeatures: null }, errors: [{ message: 'No', code: 'RECORD_INVALID' }] };
  await services.intercept({ service: 'vosk', match: 'query specialFeatures', status: 200, body });
  await expect(query.fetch({ refetch: 'force' })).rejects.toThrow('lacks');
  expect(cached).toBeTruthy();
  expect(query.read()).toEqual(cached);
});
