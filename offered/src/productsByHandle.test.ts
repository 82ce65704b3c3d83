import { connectApp } from '@services/testing/connectApp';

const services = connectApp();

test('products by handle take one request for thirty, and none the next time', async () => {
  const { fetchShopifyProductsByHandle: fetch } = await import('./fetchShopifyProductsByHandle');
  const { fetchProductIndex } = await import('@/commerce/storefront/shop');
  const page = { id: 'mens', pageData: { limit: 30 } };
  const { products } = await fetchProductIndex(page);
  const handles = products.map(({ slug }) => slug).toReversed();
  const countRequests = async () =>
    (await services.getReceivedRequests()).filter(({ body }) => body.includes('productsByHandles')).length;

  const found = await fetch({ handles: [...handles, 'none'].slice(1) });
  expect(found?.map(({ slug, type }) => [slug, type])).toEqual(
    handles.slice(1).map((slug) => [slug, 'full']),
  );
  await fetch({ handles: handles.slice(1, 5) });
  expect(await countRequests()).toBe(1);
  expect(await fetch({ handles: ['none'] })).toEqual([]);
});

test('a product by handle has all of its 480 sizes', async () => {
  const { fetchProductsByHandle } = await import('./fetchProductsByHandle');
  const handle = 'ripley-straight-jean-indigo';
  await services.setValue('lengths', { [handle]: 60 });
  const [product] = await fetchProductsByHandle([handle]);
  expect(new Set(product?.variants?.map(({ id }) => id)).size).toBe(8 * 60);
});
