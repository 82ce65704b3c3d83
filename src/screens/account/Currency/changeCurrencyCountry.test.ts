import { startServicesForApp } from '@services/testing/startServicesForApp';
import { getTarvikUserAttributes } from '@/reports/attributes/userAttributes';

test('no price of the country before is taken from the cache', async () => {
  const running = await startServicesForApp();
  // The shop's sources are made as their module loads.
  const { fetchShopifyProduct } = await import('@/commerce/products/queries/fetchShopifyProduct');
  const { fetchShopifyProducts } = await import('@/commerce/products/queries/fetchShopifyProducts');
  const { changeCurrencyCountry } = await import('./changeCurrencyCountry');
  const { shopifyDataSourcePromise } = await import('@/commerce/storefront/dataSources');
  const { products } = await (await shopifyDataSourcePromise).fetchProductIndex({
    id: 'mens',
    pageData: { limit: 2 },
  });
  const [productId = '', ...others] = products.map(({ id }) => id);

  const readCurrencies = async () => {
    const read = [
      await fetchShopifyProduct({ productId }),
      ...((await fetchShopifyProducts({ productIds: others })) ?? []),
    ];
    return read.map((product) => product?.minPrice?.currencyCode);
  };
  expect(await readCurrencies()).toEqual(['USD', 'USD']);
  await changeCurrencyCountry('CA');
  expect(await readCurrencies()).toEqual(['CAD', 'CAD']);
  expect(getTarvikUserAttributes()).toMatchObject({ Country: 'CA', currencyCountry: 'CA' });
  await running.close();
});
