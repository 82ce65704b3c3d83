import { recordedCalls } from '@platform/vendors/recordedCalls';
import { connectApp } from '@services/testing/connectApp';
import { waitFor } from '@tests/harness/waitFor';
import { delay } from '@/core/utilities/timing';
import { addToCart } from '@/customer/cart/cart';
import { getTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { getCart, getCheckoutUrl } from '@/state/selectors/cart';
import { store } from '@/state/store';

const services = connectApp();

test('after a change of country, the cache, the bag and its checkout have only new prices', async () => {
  const { productQuery, productsQuery } = await import('@/commerce/products/queries/productQuery');
  const { changeCurrencyCountry } = await import('./changeCurrencyCountry');
  const { fetchProductIndex } = await import('@/commerce/storefront/shop');
  const { products } = await fetchProductIndex({ id: 'mens', pageData: { limit: 2 } });
  const [productId = '', otherId = ''] = products.map(({ id }) => id);

  const readCurrencies = async () => {
    const read = [await productQuery(productId).fetch(), ...((await productsQuery([otherId]).fetch()) ?? [])];
    return read.map((product) => product?.minPrice?.currencyCode);
  };
  expect(await readCurrencies()).toEqual(['USD', 'USD']);
  const product = await productQuery(productId).fetch();
  const variant = product?.variants?.find(({ available }) => available);
  await addToCart(variant?.id ?? '');
  const getBagCurrency = () => getCart(store.getState())?.total?.currencyCode;
  expect(getBagCurrency()).toBe('USD');
  await services.intercept({ service: 'storefront', match: otherId, delayMs: 300, times: 1 });
  // The change removes this query, but not its pending response.
  const late = productQuery(otherId)
    .fetch()
    .catch(() => delay(400));
  await changeCurrencyCountry('CA');
  await waitFor(() =>
    expect(recordedCalls).toContainEqual({
      module: 'analytics',
      call: 'setUserProperties',
      args: [expect.objectContaining({ currency_country: 'CA' })],
    }),
  );
  expect(await readCurrencies()).toEqual(['CAD', 'CAD']);
  await late;
  expect(await readCurrencies()).toEqual(['CAD', 'CAD']);
  expect((await productQuery(otherId).fetch())?.minPrice?.currencyCode).toBe('CAD');
  await waitFor(() => expect(getBagCurrency()).toBe('CAD'));
  const checkout = await services.fetch(getCheckoutUrl(store.getState()) ?? '');
  expect(await checkout.text()).toContain('CA$');
  expect(getTarvikUserAttributes()).toMatchObject({ Country: 'CA', currencyCountry: 'CA' });
});
