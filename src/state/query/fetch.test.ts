import { recordedCalls } from '@platform/vendors/recordedCalls';
import { QueryObserver } from '@tanstack/react-query';
import { queryClient } from '@/core/query/queryClient';
import { startNewSession } from '@/core/session/session';
import { type RootState, store } from '@/state/store';
import { definePagedQuery } from './definePagedQuery';
import { defineQuery, type RefetchMode } from './defineQuery';
import { invalidateQueries } from './invalidateQueries';
import { removeQueries } from './removeQueries';
import { runMutation } from './useCustomMutation';

const setStatus = (status: RootState['auth']['status']) =>
  store.dispatch({ type: 'auth/statusChanged', status });
const HOUR = 3_600_000;
const key = ['vosk', 'customer'];

const customerQuery = defineQuery((fetch: () => Promise<unknown>) => ({ key, fetch }));
const publicQuery = defineQuery((fetch: () => Promise<unknown>, publicKey: unknown[] = key) => ({
  key: publicKey,
  fetch,
  access: 'everybody',
}));
const ordersQuery = definePagedQuery((fetch: (page?: number) => Promise<number[]>) => ({
  key: ['vosk', 'orders'],
  fetch,
  getNext: (last) => (last?.[0] ?? 0) + 1,
  pageSize: 10,
}));

beforeEach(() => {
  setStatus('authenticated');
  queryClient.clear();
  recordedCalls.length = 0;
});

test('guests can’t read customer data, even before the launch has checked for a session', async () => {
  const queryFn = jest.fn(async () => [1]);
  const read = () => [customerQuery(queryFn).fetch(), ordersQuery(queryFn).fetch()];
  for (const status of ['unknown', 'unauthenticated'] as const) {
    setStatus(status);
    expect(await Promise.all(read())).toEqual([undefined, undefined]);
  }
  expect(queryFn).not.toHaveBeenCalled();
  expect(await publicQuery(queryFn).fetch()).toEqual([1]);
});

test('a failed fetch does not delay the query of the next screen', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const queryFn = jest.fn(async () => 'a').mockRejectedValueOnce(new Error('no'));
  await expect(publicQuery(queryFn).fetch()).rejects.toThrow('no');
  const unsubscribe = new QueryObserver(queryClient, { queryFn, queryKey: key }).subscribe(() => undefined);
  expect(queryFn).toHaveBeenCalledTimes(2);
  unsubscribe();
});

test.each<[RefetchMode, string, string | undefined]>([
  ['auto', 'no data', 'new'],
  ['auto', 'stale data', 'cached'],
  ['auto', 'invalidated data', 'cached'],
  ['always', 'no data', 'new'],
  ['always', 'fresh data', 'cached'],
  ['always', 'stale data', 'new'],
  ['always', 'invalidated data', 'new'],
  ['force', 'fresh data', 'new'],
  ['never', 'no data', undefined],
  ['never', 'stale data', 'cached'],
])('`fetch` with `refetch: "%s"` and %s in the cache', async (refetch, cached, expected) => {
  const updatedAt = Date.now() - (cached === 'stale data' ? 2 * HOUR : 0);
  if (cached !== 'no data') queryClient.setQueryData(key, 'cached', { updatedAt });
  if (cached === 'invalidated data') await invalidateQueries(['vosk']);
  expect(await customerQuery(async () => 'new').fetch({ refetch })).toBe(expected);
});

test.each([
  ['the data of a GraphQL response', { data: { id: 1 }, variables: {} }, { id: 1 }],
  ['a response without data unchanged', { data: null }, { data: null }],
  ['null for an empty response', { data: undefined, variables: {} }, null],
  ['a missing response as null', undefined, null],
])('the cache contains %s', async (_name, response, stored) => {
  await publicQuery(async () => response).fetch();
  expect(queryClient.getQueryData(key)).toEqual(stored);
});

test('all pages of a stale list are refetched', async () => {
  const orders = ordersQuery(async (page = 1) => [page]);
  expect((await orders.fetch())?.pages).toEqual([[1]]);
  const cached = { pages: [['a'], ['b']], pageParams: [undefined, 2] };
  queryClient.setQueryData(['vosk', 'orders', 'pagesize-10'], cached, { updatedAt: 1 });
  expect(orders.read()).toEqual(cached);
  expect((await orders.fetch())?.pages).toEqual([[1], [2]]);
});

test("a query's name in logs and errors omits empty parts of its key", async () => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation();
  const rejectRequest = async () => {
    throw new Error('refused');
  };
  const keyWithGap = ['vosk', 'orders', undefined, 'gid'];
  await expect(publicQuery(rejectRequest, keyWithGap).fetch()).rejects.toThrow(
    'Fetch | vosk | orders | gid: Error fetching data. | refused',
  );
  await publicQuery(async () => 1, ['vosk', 'moments', undefined]).fetch();
  await new Promise(setImmediate);
  expect(recordedCalls.flatMap(({ args }) => args)).toContainEqual(
    expect.objectContaining({
      message: 'Fetch | vosk | moments | start',
      data: { queryKey: ['vosk', 'moments'] },
    }),
  );
  consoleError.mockRestore();
});

test('`removeQueries` removes queries and mutations of services, but not those of the device', async () => {
  let response = () => {};
  const pending = new Promise<string>((resolve) => {
    response = () => resolve('changed');
  });
  const startMutation = (mutationKey: string[]) =>
    runMutation(mutationKey, undefined, () => pending).catch(() => 'dropped');
  for (const cached of [key, ['vosk', 'orders', 'pagesize-10'], ['local', 'recently-viewed']]) {
    queryClient.setQueryData(cached, 1);
  }
  const consoleError = jest.spyOn(console, 'error').mockImplementation();
  const mutations = [startMutation(['vosk', 'wishlist-add']), startMutation(['local', 'wishlist-guest-add'])];
  await new Promise(setImmediate);
  startNewSession();
  await removeQueries(['vosk'], ['shopify']);
  response();
  expect(await Promise.all(mutations)).toEqual(['dropped', 'changed']);
  expect(queryClient.getQueryCache().getAll()).toHaveLength(1);
  expect(queryClient.getMutationCache().getAll()).toHaveLength(1);
  consoleError.mockRestore();
});
