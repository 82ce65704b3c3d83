import type { RegionCode } from '@framework/env/config';
import type { LegacyProduct } from '@framework/shop-records/legacyRecords';
import { connectServices } from '@services/testing/connectServices';
import { connectStorefront } from '@services/testing/connectStorefront';
import { ShopifyDataSource } from './ShopifyDataSource';
import { ProductCollectionSorts } from './tables/ProductCollectionSorts';

const services = connectServices();

const createSource = (region: RegionCode) =>
  new ShopifyDataSource({
    ...connectStorefront(services, region),
    country: region,
    language: region === 'JP' ? 'JA' : 'EN',
    extraAccessScopes: ['unauthenticated_read_product_tags'],
    productIndexExpansion: ['tags'],
  });

describe.each([
  { region: 'US', currency: 'USD', footwear: 'Mens Footwear', size: 'Size' },
  { region: 'JP', currency: 'JPY', footwear: 'メンズ フットウェア', size: 'サイズ' },
] as const)('the catalog in $region', ({ region, currency, footwear, size }) => {
  test('a product is the same whether it is loaded by handle, by id or by encoded id', async () => {
    const source = createSource(region);
    const product = await source.fetchProduct('field-high-ecru');
    expect(product).toMatchObject({
      handle: 'field-high-ecru',
      price: { currencyCode: currency },
      options: [{ id: size, values: expect.any(Array) }],
    });
    expect(await source.fetchProduct(product.id)).toEqual(product);
    expect(await source.fetchProduct(btoa(product.id))).toEqual(product);
  });

  test('paging through a sorted collection, forward and back, returns every product', async () => {
    const source = createSource(region);
    const query = { categoryId: 'mens-footwear', limit: 8, sortBy: 'PRICE DESC' };
    const first = await source.fetchProductIndex(query);
    const second = await source.fetchProductIndex({ ...query, nextCursor: first.nextCursor, page: 1 });
    expect(first).toMatchObject({
      title: footwear,
      page: 0,
      limit: 8,
      hasPrevPage: false,
      hasNextPage: true,
    });
    expect(second).toMatchObject({ page: 1, hasPrevPage: true, selectedSortingOption: 'PRICE DESC' });
    expect(second.sortingOptions).toBe(ProductCollectionSorts);

    const { products } = await source.fetchProductIndex({ ...query, limit: 16 });
    const handles = (list: LegacyProduct[]) => list.map(({ handle }) => handle);
    expect(handles([...first.products, ...second.products])).toEqual(handles(products));
    const prices = products.flatMap(({ price }) => price?.value.toNumber() ?? []);
    expect(prices).toEqual(prices.toSorted((a, b) => b - a));

    const back = await source.fetchProductIndex({ ...query, prevCursor: second.prevCursor });
    expect(handles(back.products)).toEqual(handles(first.products));
  });
});

describe('loading the catalog', () => {
  test('an unknown product or category fails with an error that contains its id', async () => {
    const source = createSource('US');
    const { id = '' } = (await source.fetchCategory('mens-footwear')) ?? {};
    await expect(source.fetchProduct(id)).rejects.toMatchObject({
      message: 'No product was returned',
      data: { id },
    });
    await expect(source.fetchCategory('no-such')).rejects.toThrow('No category was returned');
    const query = { categoryId: id.replace(/\d+$/, '1') };
    await expect(source.fetchProductIndex(query)).rejects.toMatchObject({
      message: 'No product index was returned',
      data: { query },
    });
  });

  test('all categories are loaded, page by page', async () => {
    const shop = connectStorefront(services, 'US');
    const node = {
      id: 'gid://shopify/Collection/1',
      title: 'One',
      handle: 'one',
      description: '',
      image: null,
    };
    const page = (length: number, hasNextPage: boolean) => ({
      collections: {
        pageInfo: { hasNextPage },
        edges: Array.from({ length }, (_, index) => ({ cursor: `c${index}`, node })),
      },
    });
    await shop.mockResponse('allCategories', page(250, true));
    await shop.mockResponse('allCategories', page(2, false));
    const all = await createSource('US').fetchCategory();
    expect(all).toMatchObject({ title: 'All Categories', categories: { length: 252 } });
    expect(await shop.getSentVariables('allCategories')).toMatchObject([
      { first: 250 },
      { first: 250, after: 'c249' },
    ]);
  });
});
