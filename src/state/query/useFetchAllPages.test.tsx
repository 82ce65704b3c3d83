import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { QueryProvider } from '@/core/query/QueryProvider';
import { queryClient } from '@/core/query/queryClient';
import { TimeoutError } from '@/core/utilities/timing';
import { store } from '@/state/store';
import { definePagedQuery, useDefinedPagedQuery } from './definePagedQuery';
import { infiniteDataToData } from './infiniteDataToData';
import { useFetchAllPages } from './useFetchAllPages';

jest.useFakeTimers();

const Providers = ({ children }: PropsWithChildren) => (
  <Provider store={store}>
    <QueryProvider>{children}</QueryProvider>
  </Provider>
);

/** Waits for all pages: each one needs its own `act`, at the end of which the component renders. */
async function settle() {
  for (let round = 0; round < 10; round += 1) await act(() => jest.advanceTimersByTimeAsync(20));
}

test('a list loads all its pages, and retries a failed one after some seconds', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  let brokenPage = 3;
  const fetchPage = jest.fn(async (page: number) => {
    if (page === brokenPage) throw new TimeoutError('late');
    return [page, null];
  });
  const ordersQuery = definePagedQuery(() => ({
    key: ['vosk', 'orders'],
    fetch: (page?: number) => fetchPage(page ?? 1),
    getNext: (last) => (last?.[0] && last[0] < 4 ? last[0] + 1 : undefined),
    pageSize: 10,
    access: 'everybody',
  }));
  const { result } = await renderHook(
    () => {
      const list = useDefinedPagedQuery(ordersQuery());
      useFetchAllPages(list);
      return list;
    },
    { wrapper: Providers },
  );
  await settle();
  expect(fetchPage.mock.calls.flat()).toEqual([1, 2, 3]);
  expect(result.current).toMatchObject({
    isError: true,
    isLoadingAllPages: false,
    queryKey: ['vosk', 'orders', 'pagesize-10'],
  });

  brokenPage = 0;
  await act(() => jest.advanceTimersByTimeAsync(5000));
  await settle();
  expect(fetchPage.mock.calls.flat()).toEqual([1, 2, 3, 3, 4]);
  expect(infiniteDataToData(result.current.data, (page) => page)).toEqual([1, 2, 3, 4]);
  expect(result.current.isLoadingAllPages).toBe(false);

  // A failed reload starts again with the first page, and after as short a delay as the first failure.
  brokenPage = 1;
  fetchPage.mockClear();
  await act(() => result.current.reload());
  await settle();
  brokenPage = 0;
  await act(() => jest.advanceTimersByTimeAsync(5000));
  await settle();
  expect(fetchPage.mock.calls.flat()).toEqual([1, 1, 2, 3, 4]);
  queryClient.clear();
});

test('a customer’s list waits until somebody is signed in', async () => {
  const fetchPage = jest.fn(async () => [1]);
  const wishlistQuery = definePagedQuery(() => ({
    key: ['vosk', 'wishlist'],
    fetch: fetchPage,
    getNext: () => undefined,
  }));
  await renderHook(() => useDefinedPagedQuery(wishlistQuery()), { wrapper: Providers });
  await act(async () => void store.dispatch({ type: 'auth/statusChanged', status: 'authenticated' }));
  const setName = (firstName: string) =>
    act(async () => void store.dispatch({ type: 'account/loaded', customer: { id: '1', firstName } }));
  await setName('  ');
  await settle();
  expect(fetchPage).not.toHaveBeenCalled();
  await setName('Ada');
  await settle();
  expect(fetchPage).toHaveBeenCalledTimes(1);
});
