import { recorded } from '@platform/vendors/recorded';
import { QueryObserver } from '@tanstack/react-query';
import { queryClient } from '@/core/query/queryClient';
import { startNewSession } from '@/core/session/session';
import type { AuthStatus } from '@/state/slices/auth';
import { fetchInfiniteQuery, injectStoreToFetchInfiniteQuery } from './definePagedQuery';
import { fetchQuery, injectStoreToFetchQuery, type RefetchMode } from './defineQuery';
import { invalidateQueries } from './invalidateQueries';
import { removeQueries } from './removeQueries';
import { logMutationFn } from './useCustomMutation';

let status: AuthStatus = 'authenticated';
const store = { getState: () => ({ auth: { status } }) };
const HOUR = 3_600_000;
const key = ['vosk', 'customer'];

beforeEach(() => {
  status = 'authenticated';
  queryClient.clear();
  recorded.length = 0;
});

test('a guest reads none of a customer’s own data, even before the store exists', async () => {
  const queryFn = jest.fn(async () => 'a');
  const read = () => [
    fetchQuery(key, queryFn),
    fetchInfiniteQuery(key, queryFn, 0, { getNextPageParam: () => null }),
  ];
  expect(await Promise.all(read())).toEqual([undefined, undefined]);
  injectStoreToFetchQuery(store);
  injectStoreToFetchInfiniteQuery(store);
  status = 'unauthenticated';
  expect(await Promise.all(read())).toEqual([undefined, undefined]);
  expect(queryFn).not.toHaveBeenCalled();
  expect(await fetchQuery(key, queryFn, { allowUnauthenticated: true })).toBe('a');
});

test('a failure without a visible screen does not delay the next one', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const queryFn = jest.fn(async () => 'a').mockRejectedValueOnce(new Error('no'));
  await expect(fetchQuery(key, queryFn, { allowUnauthenticated: true })).rejects.toThrow('no');
  const hide = new QueryObserver(queryClient, { queryFn, queryKey: key }).subscribe(() => undefined);
  expect(queryFn).toHaveBeenCalledTimes(2);
  hide();
});

test.each<[RefetchMode, string, string | undefined]>([
  ['auto', 'nothing', 'new'],
  ['auto', 'old', 'held'],
  ['auto', 'invalidated', 'held'],
  ['always', 'nothing', 'new'],
  ['always', 'fresh', 'held'],
  ['always', 'old', 'new'],
  ['always', 'invalidated', 'new'],
  ['force', 'fresh', 'new'],
  ['never', 'nothing', undefined],
  ['never', 'old', 'held'],
])('"%s" with %s in the cache', async (refetch, cached, expected) => {
  injectStoreToFetchQuery(store);
  const updatedAt = Date.now() - (cached === 'old' ? 2 * HOUR : 0);
  if (cached !== 'nothing') queryClient.setQueryData(key, 'held', { updatedAt });
  if (cached === 'invalidated') await invalidateQueries(['vosk']);
  expect(await fetchQuery(key, async () => 'new', { refetch })).toBe(expected);
});

test.each([
  ['the data of a GraphQL response', { data: { id: 1 }, query: 'q', variables: {} }, { id: 1 }],
  ['a response without data as it is', { data: null }, { data: null }],
  ['null for an empty response', { data: undefined, query: 'q' }, null],
  ['a missing response as null', undefined, null],
])('the cache contains %s', async (_name, response, stored) => {
  await fetchQuery(key, async () => response, { allowUnauthenticated: true });
  expect(queryClient.getQueryData(key)).toEqual(stored);
});

test('a paged list is refetched with all its pages, under its page size', async () => {
  injectStoreToFetchInfiniteQuery(store);
  const read = (refetch: 'auto' | 'never') =>
    fetchInfiniteQuery(['vosk', 'orders'], async ({ pageParam }) => [pageParam], 1, {
      getNextPageParam: (_last, pages) => pages.length + 1,
      pageSizeKey: 10,
      refetch,
    });
  expect((await read('auto'))?.pages).toEqual([[1]]);
  const cached = { pages: [['a'], ['b']], pageParams: [1, 2] };
  queryClient.setQueryData(['vosk', 'orders', 'pagesize-10'], cached, { updatedAt: 1 });
  expect(await read('never')).toEqual(cached);
  expect((await read('auto'))?.pages).toEqual([[1], [2]]);
});

test("a query's name in logs and errors omits empty parts", async () => {
  const error = jest.spyOn(console, 'error').mockImplementation();
  const refuse = async () => {
    throw new Error('refused');
  };
  const page = ['vosk', 'orders', undefined, 'gid'];
  await expect(fetchQuery(page, refuse, { allowUnauthenticated: true })).rejects.toThrow(
    'Fetch | vosk | orders | gid: Error fetching data. | refused',
  );
  await fetchQuery(['vosk', 'moments', undefined], async () => 1, { allowUnauthenticated: true });
  await new Promise(setImmediate);
  expect(recorded.flatMap(({ args }) => args)).toContainEqual(
    expect.objectContaining({
      message: 'Fetch | vosk | moments | start',
      data: { queryKey: ['vosk', 'moments'] },
    }),
  );
  error.mockRestore();
});

test('signing out removes the services’ data and changes, but not the device’s', async () => {
  let response = () => {};
  const pending = new Promise<string>((resolve) => {
    response = () => resolve('changed');
  });
  const change = async (mutationKey: string[]) => {
    const mutationFn = logMutationFn({ mutationFn: () => pending, mutationKey });
    const mutation = queryClient.getMutationCache().build(queryClient, { mutationFn, mutationKey });
    return mutation.execute(undefined).catch(() => 'dropped');
  };
  for (const cached of [key, ['vosk', 'orders', 'pagesize-10'], ['local', 'recently-viewed']]) {
    queryClient.setQueryData(cached, 1);
  }
  const error = jest.spyOn(console, 'error').mockImplementation();
  const changes = [change(['vosk', 'wishlist-add']), change(['local', 'wishlist-guest-add'])];
  await new Promise(setImmediate);
  startNewSession();
  await removeQueries(['vosk'], ['shopify']);
  response();
  expect(await Promise.all(changes)).toEqual(['dropped', 'changed']);
  expect(queryClient.getQueryCache().getAll()).toHaveLength(1);
  expect(queryClient.getMutationCache().getAll()).toHaveLength(1);
  error.mockRestore();
});
