import { encodeId } from '@framework/storefront-api/ids';
import { catalog } from '@services/seed/catalog';
import { connectApp } from '@services/testing/connectApp';
import { queryClient } from '@/core/query/queryClient';
import type { fetchShopifyProductsByHandle } from '@/offered/fetchShopifyProductsByHandle';
import type { availableProductsQuery } from './availability';
import type { fetchShopifyProduct } from './fetchShopifyProduct';
import type { fetchShopifyProducts } from './fetchShopifyProducts';

const services = connectApp();
let fetchOne: typeof fetchShopifyProduct;
let fetchMany: typeof fetchShopifyProducts;
let fetchByHandle: typeof fetchShopifyProductsByHandle;
let availabilityQuery: typeof availableProductsQuery;
let handles: string[];
let colorHandles: string[][];

beforeAll(async () => {
  // Imported lazily, since the module creates the shop's data sources on load.
  ({ fetchShopifyProduct: fetchOne } = await import('./fetchShopifyProduct'));
  ({ fetchShopifyProducts: fetchMany } = await import('./fetchShopifyProducts'));
  ({ fetchShopifyProductsByHandle: fetchByHandle } = await import('@/offered/fetchShopifyProductsByHandle'));
  ({ availableProductsQuery: availabilityQuery } = await import('./availability'));
  const { shopifyDataSourcePromise } = await import('@/commerce/storefront/dataSources');
  const { products } = await (await shopifyDataSourcePromise).fetchProductIndex({
    id: 'mens',
    pageData: { limit: 31 },
  });
  handles = products.map(({ slug }) => slug);
  colorHandles = products.map(({ swatches = [] }) => swatches.map(({ product }) => product));
});
beforeEach(() => queryClient.clear());

/** Returns the bodies of all requests to the shop during `run`. */
async function watchRequests(run: () => Promise<unknown>): Promise<string[]> {
  const { length } = await services.getReceivedRequests();
  await run();
  return (await services.getReceivedRequests()).slice(length).map(({ body }) => body);
}

test('a loaded product is found by its id, encoded or not, and by its handle', async () => {
  const [handle = ''] = handles;
  const product = await fetchOne({ productId: handle });
  expect(product).toMatchObject({ slug: handle, type: 'full' });
  const id = product?.id ?? '';
  const requests = await watchRequests(async () => {
    expect(await fetchOne({ productId: encodeId(id) })).toBe(product);
    expect(await fetchOne({ productId: id, refetch: 'never' })).toBe(product);
  });
  expect(requests).toEqual([]);
  expect(await fetchOne({ productId: 'none', refetch: 'never' })).toBeUndefined();
  await expect(fetchOne({ productId: 'none' })).rejects.toThrow('Error fetching product');
});

test('thirty products by handle take one request, and none the next time', async () => {
  const thirty = handles.slice(0, 30);
  const requests = await watchRequests(async () => {
    const products = await fetchByHandle({ handles: [...thirty.toReversed(), 'none'].slice(1) });
    expect(products?.map(({ slug }) => slug)).toEqual(thirty.toReversed().slice(1));
  });
  expect(requests).toHaveLength(1);
  const repeated = await watchRequests(() => fetchByHandle({ handles: thirty.slice(0, 5) }));
  expect(repeated).toEqual([]);
  expect(await fetchByHandle({ handles: ['none'] })).toEqual([]);
});

test('a list of products requests only missing ones, and keeps its order', async () => {
  const loadedProduct = await fetchOne({ productId: handles[1] ?? '' });
  const otherProducts = await fetchByHandle({ handles: [handles[0] ?? '', handles[2] ?? ''] });
  const ids = [
    otherProducts?.[1]?.id ?? '',
    loadedProduct?.id ?? '',
    'gid://shopify/Product/1',
    otherProducts?.[0]?.id ?? '',
  ];
  queryClient.removeQueries({ queryKey: ['shopify', 'product', ids[0]] });
  queryClient.removeQueries({ queryKey: ['shopify', 'product', ids[3]] });
  const requests = await watchRequests(async () => {
    const products = await fetchMany({ productIds: ids.map((id) => encodeId(id)) });
    expect(products?.map(({ id, type }) => [id, type])).toEqual([
      [ids[0], 'reduced'],
      [ids[1], 'full'],
      [ids[3], 'reduced'],
    ]);
  });
  expect(requests.map((body) => JSON.parse(body).variables.ids)).toEqual([[ids[0], ids[2], ids[3]]]);
  expect(await watchRequests(() => fetchMany({ productIds: [] }))).toEqual([]);
});

test('a product for members is hidden in lists for guests, even if its page was opened', async () => {
  const memberProduct = catalog.find(({ tags }) => tags.includes('ll-archive-access'));
  const products = [
    await fetchOne({ productId: memberProduct?.handle ?? '' }),
    await fetchOne({ productId: handles[0] ?? '' }),
  ];
  const listed = await fetchMany({ productIds: products.map((product) => product?.id ?? '') });
  expect(listed?.map(({ slug }) => slug)).toEqual([handles[0]]);
});

test("a list's tiles share a request for their other colors, which is retried after a failure", async () => {
  const fetchAll = () =>
    Promise.all(colorHandles.map((names) => availabilityQuery(names).fetch({ refetch: 'force' })));
  await services.intercept({ service: 'storefront', times: 1, status: 500 });
  expect(await fetchAll()).toContain(null);
  queryClient.clear();
  let responses: Awaited<ReturnType<typeof fetchAll>> = [];
  const requests = await watchRequests(async () => {
    responses = await fetchAll();
  });
  expect(requests).toHaveLength(1);
  const products = await fetchByHandle({ handles: colorHandles.flat() });
  const soldOut = products?.filter((product) => !product.available).map(({ slug }) => slug);
  expect(soldOut).not.toEqual([]);
  expect(responses).toEqual(colorHandles.map((names) => names.filter((name) => !soldOut?.includes(name))));
});

test('a product is found by its previous handle', async () => {
  const [first = ''] = handles;
  const { id } = (await fetchOne({ productId: first })) ?? {};
  queryClient.clear();
  await services.setValue('renamed', { [first]: 'new' });
  expect(await fetchOne({ productId: first })).toMatchObject({ id, slug: 'new' });
  // The shop may deny access to its redirects.
  const body = { data: null, errors: [{ message: 'Access denied for urlRedirects field.' }] };
  await services.intercept({ service: 'storefront', match: 'urlRedirects', status: 200, body });
  await expect(fetchOne({ productId: 'none' })).rejects.toThrow('Error fetching product');
  await services.reset();
});

test('the new handle of a collection is looked up once, though all products on its first pages are hidden', async () => {
  const { fetchProductPage } = await import('./useProductIndexQuery');
  await services.setValue('renamed', { 'early-access': 'new' });
  const requests = await watchRequests(() => fetchProductPage({ id: 'early-access' }, { limit: 4 }));
  expect(requests.filter((body) => body.includes('urlRedirects'))).toHaveLength(1);
  await services.reset();
});
