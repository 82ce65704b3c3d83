import { connectApp } from '@services/testing/connectApp';
import { renderHook } from '@testing-library/react-native';
import { useProductList } from './useProductList';

connectApp();

test('loading the next page does not create a new record of the products, which would render all rows again', async () => {
  const query = {
    data: { pages: [{ id: 'hats', products: [] }], pageParams: [] },
    failureCount: 0,
    fetchNextPage: jest.fn(),
    hasNextPage: true,
    isError: false,
    queryKey: ['hats'],
  };
  const refetch = jest.fn();
  const { rerender, result } = await renderHook(
    (isFetchingNextPage: boolean) => useProductList({ ...query, isFetchingNextPage }, { refetch }),
    { initialProps: false },
  );
  const { productIndex } = result.current;
  await rerender(true);
  expect(result.current).toMatchObject({
    productIndex: { id: 'hats' },
    productIndexIsFetchingNextPage: true,
  });
  expect(result.current.productIndex).toBe(productIndex);
});
