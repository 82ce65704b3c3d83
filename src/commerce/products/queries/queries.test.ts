import { encodeId } from '@framework/storefront-api/ids';
import { catalog } from '@services/seed/catalog';
import { connectApp } from '@services/testing/connectApp';
import { fetchProductIndex } from '@/commerce/storefront/shop';
import { queryClient } from '@/core/query/queryClient';
import { availableProductsQuery } from './availability';
import { productQuery, productsQuery } from './productQuery';
import { fetchProductPage } from './useProductIndexQuery';

const services = connectApp();
let handles: string[];
let colorHandles: string[][];

beforeAll(async () => {
  const { products } = await fetchProductIndex({ id: 'mens', pageData: { limit: 31 } });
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
  const product = await productQuery(handle).fetch();
  expect(product).toMatchObject({ slug: handle, type: 'full' });
  const id = product?.id ?? '';
  const requests = await watchRequests(async () => {
    expect(await productQuery(encodeId(id)).fetch()).toBe(product);
    expect(await productQuery(id).fetch({ refetch: 'never' })).toBe(product);
  });
  expect(requests).toEqual([]);
  expect(await productQuery('none').fetch({ refetch: 'never' })).toBeUndefined();
  await expect(productQuery('none').fetch()).rejects.toThrow('Error fetching product');
});

test('a list of products requests only missing ones, and keeps its order', async () => {
  const loaded = await Promise.all(handles.slice(0, 3).map((productId) => productQuery(productId).fetch()));
  const [first = '', second = '', third = ''] = loaded.map((product) => product?.id);
  const ids = [third, second, 'gid://shopify/Product/1', first];
  queryClient.removeQueries({ queryKey: ['shopify', 'product', ids[0]] });
  queryClient.removeQueries({ queryKey: ['shopify', 'product', ids[3]] });
  const requests = await watchRequests(async () => {
    const products = await productsQuery(ids.map((id) => encodeId(id))).fetch();
    expect(products?.map(({ id, type }) => [id, type])).toEqual([
      [ids[0], 'reduced'],
      [ids[1], 'full'],
      [ids[3], 'reduced'],
    ]);
  });
  expect(requests.map((body) => JSON.parse(body).variables.ids)).toEqual([[ids[0], ids[2], ids[3]]]);
  expect(await watchRequests(() => productsQuery([]).fetch())).toEqual([]);
});

test('a product for members is hidden in lists for guests, even if its page was opened', async () => {
  const memberProduct = catalog.find(({ tags }) => tags.includes('ll-archive-access'));
  const products = [
    await productQuery(memberProduct?.handle ?? '').fetch(),
    await productQuery(handles[0] ?? '').fetch(),
  ];
  const listed = await productsQuery(products.map((product) => product?.id ?? '')).fetch();
  expect(listed?.map(({ slug }) => slug)).toEqual([handles[0]]);
});

test("a list's tiles share a request for their other colors, which is retried after a failure", async () => {
  const fetchAll = () =>
    Promise.all(colorHandles.map((names) => availableProductsQuery(names).fetch({ refetch: 'force' })));
  await services.intercept({ service: 'storefront', times: 1, status: 500 });
  jest.spyOn(console, 'error').mockImplementationOnce(() => {});
  expect(await fetchAll()).toContain(null);
  queryClient.clear();
  let responses: Awaited<ReturnType<typeof fetchAll>> = [];
  const requests = await watchRequests(async () => {
    responses = await fetchAll();
  });
  expect(requests).toHaveLength(1);
  const names = [...new Set(colorHandles.flat())];
  const products = await Promise.all(names.map((productId) => productQuery(productId).fetch()));
  const soldOut = names.filter((_name, index) => !products[index]?.available);
  expect(soldOut).not.toEqual([]);
  expect(responses).toEqual(colorHandles.map((colors) => colors.filter((name) => !soldOut.includes(name))));
});

test('a product is found by its previous handle', async () => {
  const [first = ''] = handles;
  const { id } = (await productQuery(first).fetch()) ?? {};
  queryClient.clear();
  await services.setValue('renamed', { [first]: 'new' });
  expect(await productQuery(first).fetch()).toMatchObject({ id, slug: 'new' });
  // The shop may deny access to its redirects.
  const body = { data: null, errors: [{ message: 'Access denied for urlRedirects field.' }] };
  await services.intercept({ service: 'storefront', match: 'urlRedirects', status: 200, body });
  jest.spyOn(console, 'error').mockImplementationOnce(() => {});
  await expect(productQuery('none').fetch()).rejects.toThrow('Error fetching product');
});

test('the new handle of a collection is looked up once, though all products on its first pages are hidden', async () => {
  await services.setValue('renamed', { 'early-access': 'new' });
  const requests = await watchRequests(() => fetchProductPage({ id: 'early-access' }, { limit: 4 }));
  expect(requests.filter((body) => body.includes('urlRedirects'))).toHaveLength(1);
});
