import { connectApp } from '@services/testing/connectApp';
import { startNewSession } from '@/core/session/session';
import { injectStore } from '@/shell/launch/injectStore';

connectApp();

test('the shop’s data source can change the bag', async () => {
  injectStore();
  const { fetchProductIndex } = await import('@/commerce/storefront/shop');
  const { openBagSource } = await import('./openBagSource');
  const { products } = await fetchProductIndex({ id: 'mens' });
  const variants = products.flatMap(({ variants }) => variants?.find(({ available }) => available) ?? []);
  const [first, second] = variants.map(({ id }) => ({ merchandiseId: id }));
  if (!first || !second) throw new Error('The shop has no such products.');
  const source = await openBagSource();
  await expect(source.addToCart('gid://shopify/ProductVariant/1')).rejects.toThrow(
    /^Unable to add to new cart - /,
  );
  const { id, lines } = await source.addToNewCart([first, second]);
  const line = lines.edges.find(({ node }) => node.merchandise.id === first.merchandiseId)?.node.id ?? '';
  expect(await source.updateCartItemQty(line, 3)).toMatchObject({ itemCount: 4 });
  await source.addToExistingCart(id, [first]);
  await source.updateCartItemQty(line, 3);
  expect(await source.fetchCart()).toMatchObject({ itemCount: 4 });
  startNewSession();
  const [rest] = (await source.removeCartItem(line)).items;
  const gift = [{ key: 'gift', value: 'spring' }];
  const changed = await source.updateCartItems([{ id: rest?.itemId ?? '', attributes: gift }]);
  expect(changed?.data?.lines.edges.map(({ node }) => node.attributes)).toEqual([gift]);
  expect(await source.applyPromo('FRIENDS20')).toMatchObject({ promos: [{ code: 'FRIENDS20' }] });
});
