import { authorizeCustomer, walkThroughLogin } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { runHook } from '@tests/harness/runHook';
import { createTestClock } from '@tests/harness/testClock';
import {
  finalizeCustomerAccountAuthorization,
  startCustomerAccountAuthorization,
} from '@/commerce/customer-account/authorization';
import * as customerAccount from '@/commerce/customer-account/customerAccount';
import { discoveryService } from '@/commerce/customer-account/discoveryService';
import { clearCustomerAccountSessionState } from '@/commerce/customer-account/session';
import { refetchStaleData } from '@/core/query/resume';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue } from '@/core/storage/storage';
import { delay } from '@/core/utilities/timing';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { loginPageQuery } from './loginPageQuery';

/* Sign-ins while the identity service is busy, slow or unreachable. */

const services = connectApp();
const time = createTestClock();

beforeAll(() => void jest.spyOn(console, 'error').mockImplementation());
afterEach(async () => {
  time.delayResponses(0);
  await time.skipMinutes(3);
  await time.finish(clearCustomerAccountSessionState());
});

const TOKEN_REQUEST = { service: 'identity', match: 'authorization_code' };
const KEYS_REQUEST = { service: 'identity', match: '/jwks' };

test.each<[string, () => unknown, seconds: number]>([
  ['responses take 15 seconds', () => time.delayResponses(15), 30],
  [
    'the request with the code is dropped',
    () => services.intercept({ ...TOKEN_REQUEST, dropsRequest: true, times: 1 }),
    1,
  ],
  ['the token endpoint is busy', () => services.intercept({ ...TOKEN_REQUEST, status: 503, times: 1 }), 2],
  [
    'the response with the keys is lost',
    () => services.intercept({ ...KEYS_REQUEST, dropsResponse: true, times: 1 }),
    1,
  ],
  [
    'the phone is in a tunnel for 20 seconds',
    async () => {
      await services.intercept({ dropsRequest: true, service: 'identity' });
      void delay(20_000).then(async () => {
        await services.reset();
        refetchStaleData();
      });
    },
    21,
  ],
])('the sign-in completes even if %s', async (_case, applyFault, seconds) => {
  const url = await time.finish(startCustomerAccountAuthorization());
  const callbackUrl = await time.finish(walkThroughLogin(services, url, 'june@corla.test'));
  await applyFault();
  const start = performance.now();
  const session = await time.finish(finalizeCustomerAccountAuthorization(callbackUrl));
  expect(session.accessToken).toEqual(expect.any(String));
  expect((performance.now() - start) / 1000).toBeLessThan(seconds + 1);
});

test('a shopper can sign in even if responses take twelve seconds', async () => {
  await time.finish(startCustomerAccountAuthorization());
  discoveryService.clearCache();
  await deleteStorageValue(AsyncStorageKeys.CustomerAccountApi);
  time.delayResponses(12);
  await time.finish(authorizeCustomer(services, 'june@corla.test'));
  expect(await time.finish(customerAccount.fetchCustomer())).toMatchObject({
    customer: { firstName: 'June' },
  });
});

test('a login page that fails to open is retried with backoff, and at once when the login is reopened', async () => {
  // Ends the sessions of previous tests.
  await time.finish(startCustomerAccountAuthorization());
  discoveryService.clearCache();
  await services.intercept({ service: 'identity', status: 500 });
  const first = runHook(() => useDefinedQuery(loginPageQuery()));
  const { length } = await services.getReceivedRequests();
  await time.finish(delay(60_000));
  expect((await services.getReceivedRequests()).length - length).toBeLessThan(6);
  expect(first.getCurrent().isError).toBe(true);
  await services.reset();
  first.close();
  const second = runHook(() => useDefinedQuery(loginPageQuery()));
  expect(await time.until(() => second.getCurrent().data)).toBeLessThan(1);
  second.close();
});
