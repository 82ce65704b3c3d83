import { connectServices } from '@services/testing/connectServices';
import { connectStorefront } from '@services/testing/connectStorefront';
import { FullShopifyDataSource } from '.';

const services = connectServices();

test('products are found by keyword or id, and handles are skipped with a warning', async () => {
  const consoleWarn = jest.spyOn(console, 'warn').mockImplementation();
  const source = new FullShopifyDataSource(connectStorefront(services, 'JP'));
  const { products, limit } = await source.search('boot');
  expect([products.length, limit]).toEqual([20, 20]);
  expect(products[0]?.variants?.[0]?.price?.currencyCode).toBe('JPY');
  const { handle = '', id = '' } = products[0] ?? {};
  expect(await source.fetchProducts([id, handle])).toMatchObject([{ id }]);
  expect(consoleWarn).toHaveBeenCalledWith(expect.any(String), { invalidIds: [handle] });
  consoleWarn.mockRestore();
});
