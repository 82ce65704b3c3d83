import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { runHook } from '@tests/harness/runHook';
import { queryClient } from '@/core/query/queryClient';
import { fetchAccount } from '@/customer/account/fetchAccount';
import { injectStore } from '@/shell/launch/injectStore';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import { classifyRefusal, redeemCode } from './redeemCode';

const services = connectApp();

beforeAll(async () => {
  injectStore();
  await authorizeCustomer(services, 'theo@corla.test');
  await fetchAccount();
});

test('after a failed attempt, the location is requested again only if a code was refused because of the location', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const getCurrentPosition = jest.fn((_succeed, fail) => fail({ code: 2, message: 'In the basement' }));
  Object.assign(navigator, {
    geolocation: { getCurrentPosition },
    permissions: { query: async () => ({ state: 'granted' }) },
  });
  const redeem = async (code: string) => (await redeemCode(code)).result;
  expect([await redeem('NONE'), await redeem('HARBOR24')]).toEqual(['reject-not-found', 'reject-location']);
  expect(getCurrentPosition).toHaveBeenCalledTimes(1);
  expect([await redeem('SOCKS'), await redeem('NONE')]).toEqual(['accept', 'reject-not-found']);
  expect(getCurrentPosition).toHaveBeenCalledTimes(2);
});

test('unlocking an icon refetches the list of icons, but not before the back-end shows the change', async () => {
  const { iconsQuery } = await import('@/backend/loyalty/queries/offers');
  const list = runHook(() => useDefinedPagedQuery(iconsQuery()));
  await list.until(({ data }) => data);

  const { offer } = await redeemCode('SUNDAE');
  expect(queryClient.isFetching({ queryKey: iconsQuery().queryKey })).toBe(0);
  await list.until(({ data }) => infiniteDataToData(data, getNodes)?.some(({ id }) => id === offer?.id));
  list.close();
});

const createError = (code: string, message = 'No', status = 200) =>
  new GraphQLClientError({ errors: [{ code, message }], status });

test.each([
  [createError('LOCATION_INVALID'), 'reject-location'],
  [createError('RECORD_NOT_FOUND'), 'reject-not-found'],
  [new Error('Record Not Found: {}'), 'reject-not-found'],
  [createError('RECORD_INVALID'), 'reject'],
  // These errors are not about the code.
  [createError('INTERNAL', 'Internal server error'), undefined],
  [createError('THROTTLED', 'Later', 429), undefined],
  [new GraphQLClientError({ error: '<html>', status: 200 }), undefined],
  [new Error('Network Error'), undefined],
])('%s is classified as "%s"', (error, refusal) => {
  expect(classifyRefusal(error)).toBe(refusal);
});
