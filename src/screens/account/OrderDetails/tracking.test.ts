import { inspect } from 'node:util';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { runHook } from '@tests/harness/runHook';
import { startCrashReporting } from '@/core/logging/startCrashReporting';
import { queryClient } from '@/core/query/queryClient';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { injectStore } from '@/shell/launch/injectStore';
import { createWondermentSearchToken, useWondermentOrderQuery } from './tracking';

const services = connectApp();
beforeAll(async () => {
  injectStore();
  startCrashReporting();
});
afterAll(async () => {
  queryClient.clear();
});

test('a failed search for a parcel keeps the buyer’s e-mail out of query keys and crash reports', async () => {
  const email = 'june@corla.test';
  await authorizeCustomer(services, email);
  await syncCustomerAccountAuthState();
  await services.intercept({ service: 'tracking', status: 500 });
  const order = runHook(() => useWondermentOrderQuery({ orderNumber: '#1', region: 'US', store: 'shop' }));
  await order.until(() => recordedCalls.some(({ args }) => Object(args[0]).tags?.name === 'wonderment'));
  order.close();

  const [request] = (await services.getReceivedRequests()).filter(({ service }) => service === 'tracking');
  const token = createWondermentSearchToken('1', email) ?? '';
  expect(request?.url).toContain(encodeURIComponent(token));
  const keys = queryClient
    .getQueryCache()
    .getAll()
    .map(({ queryKey }) => queryKey);
  const reports = recordedCalls.filter(({ module }) => module === 'crashReporting');
  const output = inspect({ keys, reports }, { depth: null, maxArrayLength: null, maxStringLength: null });
  for (const secret of [email, token]) expect(output.includes(secret)).toBe(false);
});
