import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { waitFor } from '@tests/harness/waitFor';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import { queryClient } from '@/core/query/queryClient';
import { SessionOverError } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { logout } from '@/customer/signOut/logout';
import { getTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { injectStore } from '@/shell/launch/injectStore';
import { toQuizChoices } from './answers';
import { saveAnswers } from './saveAnswers';

const choices = toQuizChoices({ topSize: 'M', bottomSize: 'M', shoesSize: 9 });

const services = connectApp();

beforeAll(async () => {
  injectStore();
  jest.spyOn(console, 'error').mockImplementation();
});
afterEach(logout);
beforeEach(async () => {
  await authorizeCustomer(services, 'june@corla.test');
  await syncCustomerAccountAuthState();
});

const getSaveRequests = async () =>
  (await services.getReceivedRequests()).filter(({ body }) =>
    body.includes('preferenceQuizzCompleted":true'),
  );

test('a member who signs out while answers are being saved leaves no attributes in the feed', async () => {
  const saving = saveAnswers({ ...choices, topSize: 'L' }).catch((error: unknown) => error);
  await waitFor(async () => expect(await getSaveRequests()).toHaveLength(1));
  await delay(200);
  await logout();
  const attributes = getTarvikUserAttributes();
  expect(await saving).toBeInstanceOf(SessionOverError);
  // By now the feed's attributes would have been updated.
  await delay(4_200);
  expect(getTarvikUserAttributes()).toBe(attributes);
});

test('saving fails while the back-end doesn’t have the member’s record yet', async () => {
  queryClient.clear();
  const body = { data: { currentCustomer: null } };
  await services.intercept({ service: 'vosk', match: 'currentCustomer', status: 200, body, times: 1 });
  await expect(saveAnswers(choices)).rejects.toThrow();
  expect(await getSaveRequests()).toEqual([]);
  await saveAnswers({ ...choices, brands: ['tarn'] });
  expect(await getSaveRequests()).toHaveLength(1);
  expect(customerTagsQuery().read()).toContain('vendor:tarn');
});
