import { recordedCalls } from '@platform/vendors/recordedCalls';
import { connectApp } from '@services/testing/connectApp';
import { waitFor } from '@tests/harness/waitFor';
import { delay } from '@/core/utilities/timing';
import { addToCart } from '@/customer/cart/cart';
import { getTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { getCart, getCheckoutUrl } from '@/state/selectors/cart';
import { store } from '@/state/store';

test('after a change of country, the cache, the bag and its checkout have only new prices', async () => {
  const services = connectApp();
  // Imported after the services have started, since the module opens the shop on load.
  const { fetchShopifyProduct } = await import('@/commerce/products/queries/fetchShopifyProduct');
  const { fetchShopifyProducts } = await import('@/commerce/products/queries/fetchShopifyProducts');
  const { changeCurrencyCountry } = await import('./changeCurrencyCountry');
  const { currentShop } = await import('@/commerce/storefront/currentShop');
  const { products } = await (await currentShop).fetchProductIndex({
    id: 'mens',
    pageData: { limit: 2 },
  });
  const [productId = '', otherId = ''] = products.map(({ id }) => id);

  const readCurrencies = async () => {
    const read = [
      await fetchShopifyProduct({ productId }),
      ...((await fetchShopifyProducts({ productIds: [otherId] })) ?? []),
    ];
    return read.map((product) => product?.minPrice?.currencyCode);
  };
  expect(await readCurrencies()).toEqual(['USD', 'USD']);
  const product = await fetchShopifyProduct({ productId });
  const variant = product?.variants?.find(({ available }) => available);
  await addToCart(variant?.id ?? '');
  const getBagCurrency = () => getCart(store.getState())?.total?.currencyCode;
  expect(getBagCurrency()).toBe('USD');
  await services.intercept({ service: 'storefront', match: otherId, delayMs: 300, times: 1 });
  // The change removes this query, but not its pending response.
  const late = fetchShopifyProduct({ productId: otherId }).catch(() => delay(400));
  await changeCurrencyCountry('CA');
  expect(recordedCalls).toContainEqual({
    module: 'analytics',
    call: 'setUserProperties',
    args: [expect.objectContaining({ currency_country: 'CA' })],
  });
  expect(await readCurrencies()).toEqual(['CAD', 'CAD']);
  await late;
  expect(await readCurrencies()).toEqual(['CAD', 'CAD']);
  expect((await fetchShopifyProduct({ productId: otherId }))?.minPrice?.currencyCode).toBe('CAD');
  await waitFor(() => expect(getBagCurrency()).toBe('CAD'));
  const checkout = await services.fetch(getCheckoutUrl(store.getState()) ?? '');
  expect(await checkout.text()).toContain('CA$');
  expect(getTarvikUserAttributes()).toMatchObject({ Country: 'CA', currencyCountry: 'CA' });
});
