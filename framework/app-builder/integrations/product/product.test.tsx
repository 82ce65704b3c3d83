import { ProductZoneV2 } from '@framework/app-builder/components/product/ProductZoneV2';
import { useInstance } from '@framework/app-builder/store/pageStore';
import { findRecord } from '@framework/app-builder/store/records';
import { renderHook } from '@testing-library/react-native';
import { renderDomainHook } from '../testing/renderDomainHook';
import { renderPage } from '../testing/renderPage';
import type { ProductImplementation } from './createProductInstance';

/** A source whose calls the test settles. */
function createSource() {
  const calls: { id: string; query?: object; respond: () => void; reject: (error: Error) => void }[] = [];
  const createOperation =
    <T,>(responseTo: (id: string) => T) =>
    ({ id, query }: { id: string; query?: object }) =>
      new Promise<T>((resolve, reject) =>
        calls.push({ id, query, respond: () => resolve(responseTo(id)), reject }),
      );
  const source: ProductImplementation = {
    fetchProduct: createOperation((id) => ({ id, title: `Product ${id}`, slug: id, images: [] })),
    fetchCategory: createOperation((id) => ({ id, title: id, categories: [] })),
  };
  return { calls, source };
}

const start = (instances: Record<string, ProductImplementation>) =>
  renderDomainHook('product', instances, () => {
    const shop = useInstance('product');
    return {
      shop,
      product: findRecord(shop?.products, '7'),
      south: useInstance('product', 'south'),
      withoutId: useInstance('product', ''),
    };
  });

test('fetches a product only for the requested instance, even if others are added during the request', async () => {
  const [north, south] = [createSource(), createSource()];
  const { runAndWait: run } = await start({ north: north.source, south: south.source });
  const added = await run(({ shop, south }) => {
    shop?.addProductData('7');
    south?.addProductData('7');
  });
  expect(added).toMatchObject({ shop: { instanceId: 'north' }, withoutId: undefined });
  const loading = await run(({ product }) => product?.fetchProduct());
  expect(loading.product?.product.status).toBe('loading');
  await run(({ shop }) => shop?.addProductData('8'));
  const loaded = await run(() => north.calls[0]?.respond());
  expect(loaded.product).toMatchObject({ title: 'Product 7', product: { status: 'success' } });
  expect(findRecord(loaded.south?.products)?.product.status).toBe('idle');
  expect(south.calls).toEqual([]);
});

test('a page can set an id as a number', async () => {
  const { calls, source } = createSource();
  await renderPage('product', { shop: source }, <ProductZoneV2 productId={JSON.parse('7')} />);
  expect(calls).toMatchObject([{ id: '7' }]);
});

test('a failed fetch stores its reason as text, and keeps the visible product', async () => {
  const { calls, source } = createSource();
  const { runAndWait: run } = await start({ shop: source });
  await run(({ shop }) => shop?.addProductData('7'));
  await run(({ product }) => product?.fetchProduct());
  await run(() => calls[0]?.respond());
  await run(({ product }) => product?.fetchProduct());
  const { product } = await run(() => calls[1]?.reject(new RangeError('offline')));
  expect(product).toMatchObject({
    title: 'Product 7',
    product: { status: 'failure', failure: 'RangeError: offline', payload: { title: 'Product 7' } },
  });
});

test('a page without integrations has no products', async () => {
  const { result } = await renderHook(() => useInstance('product'));
  expect(result.current).toBeUndefined();
});
