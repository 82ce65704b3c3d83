import { useCartState } from '@framework/app-builder/integrations/createCartInstance';
import { renderDomainHook } from '@framework/app-builder/integrations/testing/renderDomainHook';
import { useInstance } from '@framework/app-builder/store/pageStore';
import { findRecord } from '@framework/app-builder/store/records';
import { env } from '@framework/env/env';
import { shopifyContainer } from '@offered/framework/commerce-integration/shopifyContainer';
import { KNOWN_PASSWORD } from '@services/seed/customers';
import { connectApp } from '@services/testing/connectApp';
import { waitFor } from '@testing-library/react-native';
import { useInstances } from './domains/store';
import { renderDomainHook as renderOfferedHook } from './domains/testing';

/* Pages with the storefront's own customer account and cart, instead of those of an app. */

connectApp();
const shop = shopifyContainer.create(env.dataSource.shopify.shop.US);

test('a bag of the storefront is filled, changed and emptied', async () => {
  const { id: productId, variants } = await shop.fetchProduct({ id: 'field-high-ecru' });
  const variantId = variants.find(({ available }) => available)?.id;
  const { runAndWait: run, current } = await renderDomainHook('cart', { shop }, () => {
    const instance = useInstance('cart');
    return { ...instance, state: useCartState(instance) };
  });
  const line = () => current().state.payload?.items[0];

  await run((cart) => cart.addCartItem?.({ productId, variantId }));
  await waitFor(() => expect(line()).toMatchObject({ slug: 'field-high-ecru', quantity: 1 }));
  const id = line()?.id ?? '';
  await run((cart) => cart.updateCartItem?.({ id, quantity: 2 }));
  await waitFor(() => expect(line()?.quantity).toBe(2));
  await run((cart) => cart.removeCartItem?.({ id }));
  await waitFor(() => expect(current().state).toMatchObject({ status: 'success', payload: { items: [] } }));
});

test('a customer of the storefront signs in, sees their addresses and orders, and signs out', async () => {
  const { runAndWait: run, current } = await renderOfferedHook('account', { shop }, () =>
    findRecord(useInstances('account')),
  );
  await run((customer) =>
    customer?.actions.account.login({ username: 'june@corla.test', password: KNOWN_PASSWORD }),
  );
  await waitFor(() => expect(current()?.account.payload).toMatchObject({ email: 'june@corla.test' }));
  await run((customer) => {
    customer?.actions.addresses.fetchMany({ page: 0 });
    customer?.actions.orders.fetchMany({ limit: 2 });
  });
  await waitFor(() =>
    expect([current()?.addresses.status, current()?.orders.status]).toEqual(['success', 'success']),
  );
  expect(current()?.addresses.payload[0]).toHaveProperty('city');
  expect(current()?.orders.payload[0]).toHaveProperty('items');
  const customer = await run((value) => value?.actions.paymentMethods.fetchMany({ page: 0 }));
  expect(customer?.paymentMethods).toMatchObject({ payload: [], status: 'failure' });
  await run((value) => value?.actions.account.logout());
  await waitFor(() => expect(current()?.account.payload).toBeUndefined());
  expect([current()?.addresses.payload, current()?.orders.payload]).toEqual([[], []]);
});
