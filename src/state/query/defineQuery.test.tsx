import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { QueryProvider } from '@/core/query/QueryProvider';
import { queryClient } from '@/core/query/queryClient';
import { store } from '@/state/store';
import { definePagedQuery, useDefinedPagedQuery } from './definePagedQuery';
import { defineQuery, useDefinedQuery } from './defineQuery';
import { infiniteDataToData } from './infiniteDataToData';

const Providers = ({ children }: PropsWithChildren) => (
  <Provider store={store}>
    <QueryProvider>{children}</QueryProvider>
  </Provider>
);

afterEach(() => queryClient.clear());

const readMoment = jest.fn(async (id: string) => ({ id, points: 10 }));

const momentQuery = defineQuery((id: string) => ({
  key: ['vosk', 'moments', id],
  fetch: () => readMoment(id),
  access: 'everybody',
}));

test('a component renders again only for values that it reads', async () => {
  let renders = 0;
  const { result } = await renderHook(
    () => {
      renders += 1;
      return useDefinedQuery(momentQuery('1')).data?.points;
    },
    { wrapper: Providers },
  );
  await waitFor(() => expect(result.current).toBe(10));
  const before = renders;
  await act(() => momentQuery('1').invalidate());
  expect(readMoment).toHaveBeenCalledTimes(2);
  expect(renders).toBe(before);

  await act(async () => void momentQuery('1').write({ id: '1', points: 20 }));
  await waitFor(() => expect(result.current).toBe(20));
  expect(renders).toBe(before + 1);
});

test('a query is read and written with its own type, inside and outside of screens', async () => {
  const moment = momentQuery('2');
  expect(moment.read()).toBeUndefined();
  expect(await moment.fetch()).toEqual({ id: '2', points: 10 });
  expect(moment.read()?.points).toBe(10);
  readMoment.mockResolvedValueOnce({ id: '2', points: 30 });
  expect((await moment.fetch())?.points).toBe(10);
  expect((await moment.fetch({ refetch: 'always' }))?.points).toBe(10);
  expect((await moment.fetch({ refetch: 'force' }))?.points).toBe(30);
  // @ts-expect-error Points are a number.
  moment.write({ id: '2', points: 'many' });

  const customerQuery = defineQuery(() => ({ key: ['vosk', 'secret'], fetch: () => 'data' }));
  expect(await customerQuery().fetch()).toBeUndefined();
});

test('a paged list loads the next page, and `reload` starts again with the first', async () => {
  const ordersQuery = definePagedQuery((pageSize: number) => ({
    key: ['vosk', 'orders'],
    fetch: async (from?: number) => ({ items: [from ?? 0], next: (from ?? 0) + 1 }),
    getNext: (last) => (last && last.next < 3 ? last.next : undefined),
    pageSize,
    access: 'everybody',
  }));
  const { result } = await renderHook(() => useDefinedPagedQuery(ordersQuery(2)), { wrapper: Providers });
  const getItems = () => infiniteDataToData(result.current.data, (page) => page?.items);
  await waitFor(() => expect(getItems()).toEqual([0]));
  await act(async () => void (await result.current.fetchNextPage()));
  await waitFor(() => expect(getItems()).toEqual([0, 1]));
  expect(result.current).toMatchObject({
    hasNextPage: true,
    isLoadingAllPages: true,
    queryKey: ['vosk', 'orders', 'pagesize-2'],
  });
  expect(ordersQuery(2).read()?.pages).toHaveLength(2);
  await act(() => result.current.reload());
  await waitFor(() => expect(getItems()).toEqual([0]));
});
