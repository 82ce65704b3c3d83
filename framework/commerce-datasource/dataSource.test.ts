import type { RegionCode } from '@framework/env/config';
import { connectServices } from '@services/testing/connectServices';
import { connectStorefront } from '@services/testing/connectStorefront';
import { ProductCollectionSorts, ShopifyDataSource } from '.';
import { CartApiMixin } from './offered';
import type { LegacyProduct } from './records/LegacyProduct';

const services = connectServices();

const CartSource = CartApiMixin(ShopifyDataSource);

const createSource = (region: RegionCode) =>
  new CartSource({
    ...connectStorefront(services, region),
    country: region,
    language: region === 'JP' ? 'JA' : 'EN',
    extraAccessScopes: ['unauthenticated_read_product_tags'],
    productIndexExpansion: 'tags, more',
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

  test('a search returns full products', async () => {
    const { products, limit } = await createSource(region).search('boot');
    expect([products.length, limit]).toEqual([20, 20]);
    expect(products[0]?.variants?.[0]?.price?.currencyCode).toBe(currency);
  });

  test('the cart survives a restart and the refusal of an unavailable product', async () => {
    const consoleError = jest.spyOn(console, 'error').mockImplementation();
    const source = createSource(region);
    expect(await source.fetchCart()).toEqual({ items: [] });
    const { products } = await source.fetchProductIndex({ limit: 250 });
    const getVariant = async (isMatch: (product: LegacyProduct) => boolean | undefined) => {
      const { handle } = products.find((product) => product.available && isMatch(product)) ?? {};
      const { variants } = await source.fetchProduct(handle ?? '');
      return variants?.find(({ available }) => available)?.id ?? '';
    };
    const limited = await getVariant(({ tags }) => tags?.includes('limit-quantity'));
    const unlimited = await getVariant(({ tags }) => !tags?.some((tag) => tag.startsWith('limit')));

    await source.addToCart(unlimited);
    const { id } = await source.addToCart(limited);
    await expect(source.addToCart(limited)).rejects.toMatchObject({
      message: 'Unable to add to cart',
      data: [{ code: 'INVALID', message: expect.stringContaining('quantity limit') }],
    });
    expect(consoleError).toHaveBeenCalledWith(
      'CartApiMixin error:',
      'Unable to add to cart',
      expect.any(String),
    );
    const unavailable = source.addToCart('gid://shopify/ProductVariant/1');
    await expect(unavailable).rejects.toThrow('Unable to add to cart');

    const bag = await createSource(region).fetchCart();
    expect(bag).toMatchObject({ id, itemCount: 2, total: { currencyCode: currency } });
    const line = bag.items.find(({ productId }) => productId === unlimited)?.itemId ?? '';
    expect(await source.updateCartItemQty(line, 2)).toMatchObject({ itemCount: 3 });
    expect(await source.removeCartItem(line)).toMatchObject({ itemCount: 1 });
    consoleError.mockRestore();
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
    expect(() => source.searchSuggestion('x')).toThrow('Not Implemented');
  });

  test('products are loaded by id, and handles are skipped with a warning', async () => {
    const consoleWarn = jest.spyOn(console, 'warn').mockImplementation();
    const source = createSource('US');
    const { id } = await source.fetchProduct('field-high-ecru');
    expect(await source.fetchProducts([id, 'field-high-ecru'])).toMatchObject([{ id }]);
    expect(consoleWarn).toHaveBeenCalledWith(expect.any(String), { invalidIds: ['field-high-ecru'] });
    consoleWarn.mockRestore();
  });

  test('categories are loaded page by page up to the limit', async () => {
    const shop = connectStorefront(services, 'US');
    const node = {
      id: 'gid://shopify/Collection/1',
      title: 'One',
      handle: 'one',
      description: '',
      image: null,
    };
    const page = (length: number) => ({
      collections: {
        pageInfo: { hasNextPage: true },
        edges: Array.from({ length }, (_, index) => ({ cursor: `c${index}`, node })),
      },
    });
    await shop.mockResponse('allCategories', page(250));
    await shop.mockResponse('allCategories', page(2));
    const all = await createSource('US').fetchCategory(undefined, { limit: 252 });
    expect(all).toMatchObject({ title: 'All Categories', categories: { length: 252 } });
    expect(await shop.getSentVariables('allCategories')).toMatchObject([
      { first: 250 },
      { first: 2, after: 'c249' },
    ]);
  });
});

describe('a cart', () => {
  test('is replaced by a new one with the same line if the storefront no longer has it', async () => {
    const consoleError = jest.spyOn(console, 'error').mockImplementation();
    const source = createSource('US');
    const { variants = [] } = await source.fetchProduct('field-high-ecru');
    const variant = variants.find(({ available }) => available)?.id ?? '';
    await source.setCartId('gid://shopify/Cart/none');
    expect(await source.fetchCart()).toEqual({ items: [] });
    const { id, items } = await source.addToCart(variant, 2);
    expect(items).toMatchObject([{ productId: variant, quantity: 2 }]);
    expect(await createSource('US').getCartId(false)).toBe(id);
    consoleError.mockRestore();
  });

  test('keeps several discount codes', async () => {
    const source = createSource('US');
    await expect(source.applyPromo('ONE')).rejects.toThrow('Unable to apply promo code');
    const { variants = [] } = await source.fetchProduct('field-high-ecru');
    await source.addToCart(variants.find(({ available }) => available)?.id ?? '');
    await source.applyPromo('ONE');
    expect((await source.applyPromo('WELCOME10')).promos).toEqual([
      { id: 'ONE', code: 'ONE', valid: false },
      { id: 'WELCOME10', code: 'WELCOME10', valid: true },
    ]);
    expect((await source.removePromo('ONE')).promos).toMatchObject([{ code: 'WELCOME10' }]);
  });

  test('cannot be paid in the app', async () => {
    const source = createSource('US');
    await expect(source.submitOrder('x')).rejects.toThrow('Unsupported. Only WebView checkout is supported.');
    await expect(source.updateOrder('x')).rejects.toBe('Unsupported. Only WebView checkout is supported.');
  });
});
