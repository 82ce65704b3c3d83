import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/responses.generated';
import type { LegacyCartItem } from '@framework/commerce-datasource/records/LegacyCart';
import type { ListProduct, ProductOptionValue } from '@/records/shop/CorlaProduct';
import { makeCurrency } from '../money';
import { corlaAddressLegacyToCorlaAddress } from './addresses';
import { type CorlaCartLegacy, corlaCartLegacyToCorlaCart } from './carts';
import { optionValuesLegacyToOptionValues } from './optionValues';
import { corlaProductIndexLegacyToCorlaProductIndex } from './productIndex';
import { corlaProductLegacyToCorlaProduct, corlaProductToCorlaProductLegacy } from './products';
import {
  refinementLegacyToRefinement,
  refinementToFilterItem,
  sortingOptionToSortOption,
  sortOptionToSortingOption,
} from './refinements';

const size: ProductOptionValue = { label: '9', value: '9', isSelectable: true };

const product: ListProduct = {
  id: 'gid://shopify/Product/1',
  slug: 'runner',
  title: 'Runner - Chalk',
  newTitle: 'Runner',
  color: 'Chalk',
  type: 'reduced',
  description: 'Suede.',
  brand: { name: 'Corla' },
  images: [{ uri: 'a.jpg' }],
  inventory: { isOrderable: true, quantityInStock: 3 },
  options: [{ id: 'Size', label: 'Size', values: [size] }],
  price: makeCurrency(100),
  minPrice: makeCurrency(90),
  maxPrice: makeCurrency(110),
  tags: ['mens'],
  metafields: { color: 'Chalk' },
  swatches: [{ swatch: 'Runner - Bone', product: 'runner-bone' }],
  available: true,
  variants: [
    {
      id: 'gid://shopify/ProductVariant/1',
      title: '9',
      available: true,
      price: makeCurrency(100),
      optionValues: { Size: { ...size, isSelected: true } },
      metafields: { product_variant_loyalty_point: '100' },
    },
  ],
};

test('converting a product to a legacy record and back loses only its variants’ metafields and option names', () => {
  const legacy = corlaProductToCorlaProductLegacy({ ...product, rawResponse: {} });
  expect(legacy).toMatchObject({
    handle: 'runner',
    brand: 'Corla',
    inventory: { orderable: true, stock: 3 },
    options: [{ name: 'Size', values: [{ name: '9', available: true }] }],
  });
  const back = corlaProductLegacyToCorlaProduct(legacy);
  const [variant] = product.variants ?? [];
  expect(back).toEqual({
    ...product,
    variants: [{ ...variant, metafields: undefined, optionValues: { 9: size } }],
  });
  expect(back).not.toHaveProperty('rawResponse');
});

test('two options with the same value are both preserved', () => {
  const values = optionValuesLegacyToOptionValues([
    { name: 'Size', value: '9', available: false },
    { name: 'Width', value: '9', available: true },
  ]);
  expect(Object.values(values)).toMatchObject([
    { label: 'Size', value: '9', isSelectable: false },
    { label: 'Width', value: '9', isSelectable: true },
  ]);
});

test('filters and sort orders can be converted both ways, without the selection', () => {
  const item = { id: 'vendor', title: 'Brand', values: [{ count: 2, title: 'Corla', value: 'corla' }] };
  expect(refinementToFilterItem(refinementLegacyToRefinement(item))).toEqual(item);
  const option = { id: 'price asc', title: 'Price' };
  expect(sortOptionToSortingOption(sortingOptionToSortOption(option))).toEqual(option);
});

describe('a page of a keyword search', () => {
  const index = { products: [], sortingOptions: [], hasPrevPage: false, hasNextPage: false };

  test.each([
    [{ keyword: 'boot' }, { id: 'boot', title: 'boot', handle: 'boot', slug: 'boot' }],
    [
      { title: 'Boots', keyword: 'boot', handle: 'b' },
      { id: 'Boots', title: 'Boots', handle: 'b', slug: 'b' },
    ],
    [{}, { id: '', title: undefined, handle: undefined }],
  ])('of %j is named after its title or keyword', (names, expected) => {
    expect(corlaProductIndexLegacyToCorlaProductIndex({ ...index, ...names })).toMatchObject(expected);
  });

  test('marks a selected value in every group that has it, and the current sort order', () => {
    const group = (id: string) => ({ id, title: id, values: [{ title: 'One Size', value: 'one' }] });
    const page = corlaProductIndexLegacyToCorlaProductIndex({
      ...index,
      refinements: [group('size'), group('fit')],
      selectedRefinements: { size: ['One Size'] },
      sortingOptions: ['price asc', 'price desc'].map((id) => ({ id, title: id })),
      selectedSortingOption: 'price desc',
    });
    expect(page.refinements?.map(({ values }) => values?.[0]?.isSelected)).toEqual([true, true]);
    expect(page.sortingOptions?.map(({ isSelected }) => isSelected)).toEqual([false, true]);
  });
});

test('an address has one phone number for every use, and no id at first', () => {
  const address = corlaAddressLegacyToCorlaAddress({ city: 'Kyoto', companyName: 'Corla', phone: '1' });
  expect(address).toMatchObject({
    id: '',
    company: 'Corla',
    phoneHome: '1',
    phoneMobile: '1',
    phoneBusiness: '1',
  });
});

describe('a bag', () => {
  const item = (itemId: string, changes: Partial<LegacyCartItem> & { tags?: string[] } = {}) => ({
    itemId,
    productId: `gid://shopify/ProductVariant/${itemId}`,
    quantity: 1,
    handle: 'runner',
    title: 'Runner - Chalk',
    images: [{ uri: 'a.jpg' }, { uri: 'b.jpg' }],
    variants: [{ id: itemId, title: '9', optionValues: [{ name: 'Size', value: '9' }] }],
    ...changes,
  });
  const attributes = [{ key: 'inApp', value: 'true' }];
  const data = { lines: { edges: [{ node: { id: '1', attributes } }] } } as CartApiObjectFragment;
  const cart: CorlaCartLegacy = {
    id: 'bag',
    itemCount: 2,
    items: [item('1'), item('2', { tags: [] }), item('3', { handle: 'gone', variants: [] })],
    productDetails: [corlaProductToCorlaProductLegacy(product), corlaProductToCorlaProductLegacy(product)],
    tax: makeCurrency(8),
    promos: [{ id: 'TEN', code: 'TEN', valid: true }],
    data,
  };

  test('keeps each line’s product, and the line from the shop', () => {
    const converted = corlaCartLegacyToCorlaCart(cart);
    expect(converted).toMatchObject({
      id: 'bag',
      data,
      promos: [{ code: 'TEN', isValid: true }],
      taxTotal: cart.tax,
    });
    expect(converted.items).toMatchObject([
      {
        data: { attributes },
        product: { slug: 'runner' },
        productImage: { uri: 'a.jpg' },
        tags: ['mens'],
        variant: { optionValues: { 9: { label: 'Size', value: '9' } } },
      },
      { data: {}, product: { slug: 'runner' }, tags: [] },
      { data: {}, product: undefined, tags: undefined, variant: undefined },
    ]);
  });

  test('sets the price of the selected size on each line’s product', () => {
    const sizes = [
      { price: makeCurrency(68), originalPrice: makeCurrency(80) },
      { price: makeCurrency(45), originalPrice: undefined },
    ];
    const items = sizes.map((prices, index) =>
      item(String(index), {
        variants: [{ id: String(index), title: '', optionValues: [], ...prices }],
      }),
    );
    const converted = corlaCartLegacyToCorlaCart({ ...cart, items });
    expect(converted.items.map((line) => line.product)).toMatchObject(sizes);
  });

  test('that is empty has no lines and no other data', () => {
    const { items, ...rest } = corlaCartLegacyToCorlaCart({ items: [] });
    expect(items).toEqual([]);
    expect(Object.values(rest).filter((value) => value !== undefined)).toEqual([]);
  });

  test("has the checkout's data, but no card number", () => {
    const paymentCard = {
      expirationMonth: 4,
      expirationYear: 2030,
      holder: 'Ada Lee',
      number: '4111',
      cvv: '1',
    };
    const converted = corlaCartLegacyToCorlaCart({
      ...cart,
      email: 'ada@example.com',
      payments: [{ paymentCard }, {}],
    });
    expect(converted).toMatchObject({
      email: 'ada@example.com',
      payments: [
        { paymentMethod: { id: '', details: { expirationMonth: 4, holder: 'Ada Lee', variant: 'card' } } },
        { paymentMethod: { details: { expirationMonth: 0 } } },
      ],
    });
    expect(JSON.stringify(converted.payments)).not.toContain('4111');
  });
});
