import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { waitFor } from '@tests/harness/waitFor';
import { queryClient } from '@/core/query/queryClient';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { logout } from '@/customer/signOut/logout';
import { getStyleQuizAnswersFromVoskCustomer } from '@/reports/attributes/styleQuiz';
import { injectStore } from '@/shell/launch/injectStore';
import { sendRedemptionCode } from '../queries/offers';
import { fetchVoskCustomer, updateVoskCustomerBirthday } from './customer';
import { updateVoskCustomerPreferences } from './preferences';
import { updateVoskCustomerSmsContact } from './smsContact';

const KEY = ['vosk', 'customer'];
const brands = ['halden', 'mossember'];
const quiz = { brands, vendors: brands, interests: [], topSize: 'S', bottomSize: 'M', shoesSize: 8.5 };

const services = connectApp();

beforeAll(async () => {
  injectStore();
  jest.spyOn(console, 'error').mockImplementation();
  await authorizeCustomer(services, 'june@corla.test');
  await syncCustomerAccountAuthState();
});

test('a code without a response fails after ten seconds and is not retried, but the offers are refetched', async () => {
  const release = await services.hold({ service: 'vosk', match: 'offerRedemption', times: 1 });
  const { length } = await services.getReceivedRequests();
  queryClient.setQueryData(['vosk', 'icon'], {});
  await expect(sendRedemptionCode('SUNDAE')).rejects.toThrow('There is no answer.');
  await release();
  await waitFor(() => expect(queryClient.getQueryState(['vosk', 'icon'])?.isInvalidated).toBe(true));
  // The late response has arrived by now.
  const redeemed = await sendRedemptionCode('SUNDAE');
  expect(redeemed).toMatchObject({ customerOfferRedemption: { customerOffer: { id: '20172' } } });
  const sent = (await services.getReceivedRequests()).slice(length);
  expect(sent.filter(({ body }) => body.includes('offerRedemption'))).toHaveLength(1);
});

test("changes of the member's record are shown at once", async () => {
  await updateVoskCustomerBirthday('1990-02-03T00:00:00.000Z');
  expect(queryClient.getQueryData(KEY)).toMatchObject({ email: 'june@corla.test', birthdate: '1990-02-03' });
  const responses = { brands: ['halden'], topSize: 'L', shoesSize: 8 };
  await updateVoskCustomerPreferences(responses);
  const updates = (await services.getReceivedRequests()).filter(({ body }) =>
    body.includes('customerUpdate('),
  );
  expect(JSON.parse(updates.at(-1)?.body ?? '{}').variables.input).toEqual({
    loyaltyProgramEnrolled: true,
    preferenceQuizzCompleted: true,
    preferredApparelSize: 'L',
    preferredBrands: ['halden'],
    preferredShoesSize: 8,
    vendors: ['halden'],
  });
  expect(queryClient.getQueryData(KEY)).toMatchObject({
    preferredBrands: ['halden'],
    preferredApparelSize: 'L',
    preferenceQuizzCompletedAt: expect.any(String),
  });
  expect(await updateVoskCustomerSmsContact('+12025550101', 'SUBSCRIBED')).toMatchObject({
    email: 'june@corla.test',
  });
});

test.each([
  ['a birthday', () => updateVoskCustomerBirthday('1991-03-04T00:00:00.000Z')],
  ['the quiz', () => updateVoskCustomerPreferences(quiz)],
  ['a phone number', () => updateVoskCustomerSmsContact('+12025550102', 'UNSUBSCRIBED')],
])('%s is saved even if the response is lost', async (_name, update) => {
  await services.intercept({ service: 'vosk', match: 'customerUpdate', dropsResponse: true, times: 1 });
  expect(await update()).toMatchObject({ email: 'june@corla.test' });
});

test('answers that were saved a moment ago stay, though the back-end does not return them yet', async () => {
  const addInterest = (interest: string) =>
    updateVoskCustomerPreferences(quiz, ({ interests = [] }) => ({
      interests: [...interests, interest],
    }));
  const before = await fetchVoskCustomer({ refetch: 'force' });
  const { interests = [] } = before ?? {};
  await addInterest('cars');
  const body = { data: { currentCustomer: before } };
  await services.intercept({ service: 'vosk', match: 'query currentCustomer', status: 200, body, times: 1 });
  await addInterest('music');
  expect(queryClient.getQueryData(KEY)).toMatchObject({ interests: [...(interests ?? []), 'cars', 'music'] });
});

test('a change that is made after its press has timed out is still shown', async () => {
  const release = await services.hold({ service: 'vosk', match: 'customerUpdate', times: 1 });
  const late = updateVoskCustomerPreferences({ ...quiz, topSize: 'XXL' });
  await expect(late).rejects.toThrow('There is no answer.');
  const getSize = () => Object(queryClient.getQueryData(KEY)).preferredApparelSize;
  expect(getSize()).not.toBe('XXL');
  await release();
  await waitFor(() => expect(getSize()).toBe('XXL'));
});

test('an older consent to text messages never arrives after a newer one', async () => {
  await services.intercept({ service: 'vosk', match: 'customerUpdate', delayMs: 300, times: 1 });
  const { length } = await services.getReceivedRequests();
  await Promise.all([
    updateVoskCustomerSmsContact('+12025550102', 'SUBSCRIBED'),
    updateVoskCustomerSmsContact('+12025550102', 'UNSUBSCRIBED'),
  ]);
  const sent = (await services.getReceivedRequests()).slice(length);
  expect(sent.flatMap(({ body }) => /"(UN)?SUBSCRIBED"/.exec(body)?.[0] ?? []).at(-1)).toBe('"UNSUBSCRIBED"');
});

test("a response without the member's record makes the app refetch the record", async () => {
  queryClient.setQueryData(KEY, { id: '5' });
  const isStale = () => queryClient.getQueryState(KEY)?.isInvalidated;
  const body = { data: { customerUpdate: { customer: null } } };
  await services.intercept({ service: 'vosk', status: 200, body, times: 1 });
  await updateVoskCustomerSmsContact('+12025550101');
  expect(queryClient.getQueryData(KEY)).toEqual({ id: '5' });
  expect(isStale()).toBe(false);
  await waitFor(() => expect(isStale()).toBe(true));
});

test('a quiz that could not be saved fails, even if the member has changed none of its answers', async () => {
  await logout();
  await authorizeCustomer(services, 'noor@corla.test');
  await syncCustomerAccountAuthState();
  const responses = getStyleQuizAnswersFromVoskCustomer(await fetchVoskCustomer()) ?? {};
  await services.intercept({ service: 'vosk', match: 'customerUpdate', status: 500, times: 2 });
  await expect(updateVoskCustomerPreferences(responses)).rejects.toThrow();
});
