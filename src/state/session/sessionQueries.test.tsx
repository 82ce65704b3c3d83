/*
 * Runs the store-data and discount hooks against the real store and query client, with the data
 * sources behind them mocked. The query cache is cleared after each test but the store is not, so
 * the sign-in of the last test stays in it; a test that needs a guest belongs before that one.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { QueryProvider, queryClient } from '@/state/query';
import { accountActions } from '@/state/slices/accountActions';
import { store } from '@/state/store';
import { setAuthStatus } from './account/authStatus';
import { useCustomerDiscountFeature, useCustomerMetafieldsQuery } from './discounts/queries';
import { useStoreDataQuery } from './geofencing/storeData';

/** The toolkit's test environment has no network. */
const mockFetchByHandle = jest.fn(async (_type: string, handle: string) => ({
  data: handle === 'closed' ? undefined : { id: handle },
}));
const mockFetchMetafields = jest.fn(async () => []);
/**
 * Two entries, so that the test shows DISCOUNT being picked by its name and not by its place.
 */
const mockFeatures = [
  { feature: 'BUDDY', scope: 'READ' },
  { feature: 'DISCOUNT', scope: 'WRITE' },
];
// Jest lifts these calls above the imports and constants. The factories may use outer names that
// begin with "mock", and read them only inside functions that run later, when the constants have
// their values.
jest.mock('@/commerce/storefront/freshDataSources', () => ({
  wwMetaobjectsShopifyDataSourcePromise: async () => ({ fetchMetaobjectByHandle: mockFetchByHandle }),
}));
jest.mock('@/commerce/customer-account/dataSource', () => ({
  customerAccountDataSourcePromise: async () => ({ fetchCustomerMetafields: mockFetchMetafields }),
}));
jest.mock('@/backend/loyalty/loyaltyDataSource', () => ({
  loyaltyDataSourcePromise: Promise.resolve({
    getSpecialFeatures: async () => ({ data: { specialFeatures: { specialFeatures: mockFeatures } } }),
  }),
}));

const Providers = ({ children }: PropsWithChildren) => (
  <Provider store={store}>
    <QueryProvider>{children}</QueryProvider>
  </Provider>
);
/**
 * Waits 50 ms of real time inside act, so that lazy imports, mocked answers and the renders they
 * cause are done before anything is expected.
 */
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 50)));

afterEach(() => queryClient.clear());

test('a guest in a store sees what the store has to show', async () => {
  const initialProps: { storeHandle?: string } = {};
  const { rerender, result } = await renderHook(useStoreDataQuery, { initialProps, wrapper: Providers });
  await settle();
  expect(result.current.data).toBeNull();
  // No handle means no request, not a request that comes back empty.
  expect(mockFetchByHandle).not.toHaveBeenCalled();
  await rerender({ storeHandle: 'soho' });
  await settle();
  expect(result.current.data).toEqual({ id: 'soho' });
  expect(mockFetchByHandle).toHaveBeenCalledWith('store_data', 'soho');
  await rerender({ storeHandle: 'closed' });
  await settle();
  // The mock answers "closed" with undefined data, which must show as null and not leave the data
  // of "soho" on show.
  expect(result.current.data).toBeNull();
});

const useDiscounts = () => [useCustomerDiscountFeature(), useCustomerMetafieldsQuery().data];

test('discounts are asked for once somebody with a name is signed in', async () => {
  const { result } = await renderHook(useDiscounts, { wrapper: Providers });
  await settle();
  // Undefined metafields mean that none were read; the mock's own answer is an empty array, as
  // expected after the sign-in.
  expect(result.current).toEqual([{}, undefined]);
  await act(() => {
    setAuthStatus(store.dispatch, 'authenticated');
    store.dispatch({ type: accountActions.fetchAccount.done, value: { id: '1', firstName: 'June' } });
  });
  await settle();
  expect(result.current).toEqual([{ feature: 'DISCOUNT', scope: 'WRITE' }, []]);
});
