import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { fetchProduct, fetchProductIndex } from '@/commerce/storefront/shop';
import { requestShop } from '@/commerce/storefront/storeClients';
import { QueryProvider } from '@/core/query/QueryProvider';
import { queryClient } from '@/core/query/queryClient';
import type { ListProduct } from '@/records/shop/CorlaProduct';
import { store } from '@/state/store';
import { useShopifyProductQuery } from './productQuery';
import { RECOMMENDATIONS_COLLECTION, useProductIndexQuery } from './useProductIndexQuery';

// The tests have no network, and the test shop has no hundred pages of hidden products.
jest.mock('@/commerce/storefront/shop', () => ({ fetchProduct: jest.fn(), fetchProductIndex: jest.fn() }));
jest.mock('@/commerce/storefront/storeClients', () => ({ requestShop: jest.fn(async () => ({})) }));
const fetchIndex = jest.mocked(fetchProductIndex);

const Providers = ({ children }: PropsWithChildren) => (
  <Provider store={store}>
    <QueryProvider>{children}</QueryProvider>
  </Provider>
);

const product: ListProduct = {
  id: 'gid://shopify/Product/1',
  slug: 'runner-chalk',
  title: 'Runner - Chalk',
  newTitle: 'Runner',
  color: 'Chalk',
  available: true,
  type: 'reduced',
  images: [],
  options: [],
  swatches: ['runner-bone', 'runner-bone', 'gid://shopify/Product/2'].map((sibling) => ({
    swatch: 'Runner - Bone',
    product: sibling,
  })),
};

/** Creates a collection in which only the given pages, counted from 1, have products that the shopper may see. */
function mockCollection(pageCount: number, ...visiblePages: number[]) {
  fetchIndex.mockImplementation(async ({ pageData = {} }) => {
    const number = Number(pageData.nextCursor ?? 0) + 1;
    const hasNextPage = number < pageCount;
    return {
      id: 'mens',
      fullCategoryId: 'gid://shopify/Collection/1',
      products: visiblePages.includes(number) ? [product] : [],
      pageData: { limit: pageData.limit, hasNextPage, ...(hasNextPage && { nextCursor: String(number) }) },
    };
  });
}

afterEach(() => {
  jest.clearAllMocks();
  queryClient.clear();
});

const renderList = async (categoryId?: string) => {
  const { result } = await renderHook(
    () => useProductIndexQuery({ categoryId, refinements: { a: ['b'] }, sortBy: 'TITLE ASC' }),
    { wrapper: Providers },
  );
  await waitFor(() => expect(result.current.isFetching).toBe(false));
  return result;
};

test('pages without visible products are skipped, and other colors are prefetched', async () => {
  mockCollection(6, 4, 6);
  const list = await renderList('mens');
  expect(fetchIndex).toHaveBeenCalledTimes(4);
  expect(list.current.data?.pages).toMatchObject([{ products: [{ slug: 'runner-chalk' }] }]);
  expect(list.current.queryKey).toEqual([
    'shopify',
    'product-index',
    'mens',
    '{"a":["b"]}',
    'TITLE ASC',
    'pagesize-40',
  ]);
  await waitFor(() => expect(requestShop).toHaveBeenCalled());
  expect(jest.mocked(requestShop).mock.calls.map(([, variables]) => variables)).toEqual([
    { country: 'US', handle0: 'runner-bone', id1: 'gid://shopify/Product/2' },
  ]);

  await act(async () => void list.current.fetchNextPage());
  await waitFor(() => expect(list.current.data?.pages).toHaveLength(2));
  expect(list.current.hasNextPage).toBe(false);
});

test('loading stops after twenty more pages of a collection without visible products', async () => {
  mockCollection(100);
  const list = await renderList('mens');
  expect(fetchIndex).toHaveBeenCalledTimes(21);
  expect(list.current.data?.pages).toMatchObject([{ products: [], pageData: { nextCursor: '21' } }]);
});

test("a collection that hides all its products is loaded again with the member's current tags, but recommendations aren't", async () => {
  const archive = { id: 'archive', fullCategoryId: 'gid://shopify/Collection/2' };
  const hidden = { ...archive, products: [], lacksAccess: true };
  fetchIndex
    .mockResolvedValueOnce(hidden)
    .mockResolvedValueOnce({ ...archive, products: [product] })
    .mockResolvedValueOnce(hidden);
  const list = await renderList('archive');
  expect(fetchIndex).toHaveBeenCalledTimes(2);
  expect(list.current.data?.pages[0]?.products).toHaveLength(1);
  await renderList(RECOMMENDATIONS_COLLECTION);
  expect(fetchIndex).toHaveBeenCalledTimes(3);
});

test('nothing is requested without a collection or a product', async () => {
  const list = await renderList();
  expect(list.current.data?.pages).toEqual([null]);
  const { result } = await renderHook(() => useShopifyProductQuery({ productId: '' }), {
    wrapper: Providers,
  });
  expect(result.current.fetchStatus).toBe('idle');
  expect(fetchIndex).not.toHaveBeenCalled();
  expect(fetchProduct).not.toHaveBeenCalled();
});
