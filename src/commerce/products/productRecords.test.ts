import type {
  BasicProductFragment,
  MediaFragment,
  MetafieldFragment,
  ProductFragment,
} from '@framework/storefront-api/fragments.generated';
import { toFullProduct, toListProduct } from './productRecords';

const usd = (amount: string) => ({ amount, currencyCode: 'USD' });
const range = (min: string, max = min) => ({ minVariantPrice: usd(min), maxVariantPrice: usd(max) });

const variant = (size: string, availableForSale: boolean, title = size) => ({
  node: {
    id: `gid://shopify/ProductVariant/${size}`,
    availableForSale,
    title,
    selectedOptions: [{ name: 'Size', value: size }],
    compareAtPriceV2: usd('120.0'),
    priceV2: usd('100.0'),
  },
});

const product: BasicProductFragment = {
  id: 'gid://shopify/Product/1',
  handle: 'runner',
  title: ' “Sable” Runner - Low - Chalk ',
  vendor: 'Corla',
  productType: 'Sneakers',
  availableForSale: true,
  onlineStoreUrl: null,
  tags: ['mens'],
  totalInventory: 3,
  images: { edges: [] },
  metafields: [null],
  options: [{ id: '1', name: 'Size', values: ['9', '10', '11'] }],
  priceRange: range('100.0'),
  compareAtPriceRange: range('120.0'),
  variants: { edges: [variant('9', true), variant('10', false)] },
};

const RECOMMENDATION_NAMESPACE = 'shopify--discovery--product_recommendation';

const metafield = (key: string, value: string, namespace = 'seed'): MetafieldFragment => ({
  createdAt: '',
  description: null,
  id: key,
  key,
  namespace,
  type: 'json',
  updatedAt: '',
  value,
});

const convertListed = (changes: Partial<BasicProductFragment>) => toListProduct({ ...product, ...changes });

const convertForPage = (changes: Partial<ProductFragment> = {}) =>
  toFullProduct({
    ...product,
    createdAt: '',
    description: 'Suede.',
    descriptionHtml: ' <p>Suede.</p> ',
    publishedAt: '',
    updatedAt: '',
    collections: { edges: [] },
    media: { edges: [] },
    metafields: [null],
    options: product.options ?? [],
    seo: { description: null, title: null },
    variants: {
      pageInfo: { hasNextPage: false, hasPreviousPage: false },
      edges: [variant('9', true), variant('10', false)].map(({ node }) => ({
        cursor: '',
        node: {
          ...node,
          currentlyNotInStock: false,
          quantityAvailable: 3,
          requiresShipping: true,
          sku: null,
          weight: null,
          weightUnit: 'KILOGRAMS',
          metafields: [metafield('product_variant_loyalty_point', '100')],
          image: null,
          unitPrice: null,
          unitPriceMeasurement: null,
          swatch1x: null,
          swatch2x: null,
          swatch3x: null,
        },
      })),
    },
    ...changes,
  });

test('a title is cleaned, and split from the color at its end', () => {
  expect(convertListed({})).toMatchObject({
    title: '"Sable" Runner - Low - Chalk',
    newTitle: '"Sable" Runner - Low',
    color: 'Chalk',
    type: 'reduced',
  });
  expect(convertListed({ title: 'Runner' })).toMatchObject({ newTitle: 'Runner', color: '' });
});

test('an option value can be selected if one of its variants is not sold out', () => {
  const getSelectable = ({ options }: ReturnType<typeof convertListed>) =>
    options[0]?.values.map((value) => value.isSelectable);
  expect(getSelectable(convertListed({}))).toEqual([true, false, false]);
});

test.each([
  ['Look', 'Look'],
  ['Placeholder', 'Placeholder'],
  ['look', undefined],
])('the product type "%s" becomes %s', (productType, expected) => {
  expect(convertListed({ productType }).productType).toBe(expected);
});

test.each<[string, MetafieldFragment[], object]>([
  [
    'after an empty recommendation, the products that editors filled in are used',
    [
      metafield('complementary_products', '[]', RECOMMENDATION_NAMESPACE),
      metafield('ctl_1', 'a'),
      metafield('ctl_2', 'b'),
    ],
    { ctlProductsData: [{ key: 'ctl_1' }, { key: 'ctl_2' }] },
  ],
  [
    'a recommendation replaces what editors filled in',
    [metafield('related_product_1', 'a'), metafield('related_products', '["b"]', RECOMMENDATION_NAMESPACE)],
    { relatedProductsData: [{ value: '["b"]' }] },
  ],
  [
    'the later of two metafields with the same key is used',
    [metafield('color', 'Bone', 'app'), metafield('color', 'Chalk')],
    { metafields: { color: 'Chalk' }, swatches: [] },
  ],
  [
    'incomplete swatches are left out',
    [metafield('swatches', '[{"swatch":"Runner - Bone"}]')],
    { swatches: undefined },
  ],
  ['swatches that are not JSON are left out', [metafield('swatches', '{')], { swatches: undefined }],
])('%s', (_name, metafields, expected) => {
  expect(convertForPage({ metafields })).toMatchObject(expected);
});

test('a variant without a title is named after its size', () => {
  const variants = { edges: [variant('9', true, '')] };
  expect(convertListed({ variants }).variants?.[0]?.title).toBe('9');
});

const getAmounts = ({ maxPrice, minPrice, originalPrice, price }: ReturnType<typeof convertListed>) =>
  [minPrice, maxPrice, price, originalPrice].map((money) => money?.value.toNumber());

test.each<[string, [price: string, isForSale: boolean][], (number | undefined)[]]>([
  ['one price', [['100.0', true]], [100, 100, 100, 120]],
  [
    'a price range, and the previous price if all sizes share it',
    [
      ['100.0', true],
      ['80.0', true],
    ],
    [80, 100, undefined, 120],
  ],
  [
    'the prices of its available sizes',
    [
      ['60.0', false],
      ['100.0', true],
    ],
    [100, 100, 100, 120],
  ],
  [
    'the prices of all sizes if it is sold out',
    [
      ['60.0', false],
      ['100.0', false],
    ],
    [60, 100, undefined, 120],
  ],
])('a listed product has %s', (_name, sizes, expected) => {
  const edges = sizes.map(([price, isForSale]) => ({
    node: { ...variant(price, isForSale).node, priceV2: usd(price) },
  }));
  expect(getAmounts(convertListed({ priceRange: range('60.0', '100.0'), variants: { edges } }))).toEqual(
    expected,
  );
});

test('hidden prices are removed from all fields', () => {
  expect(getAmounts(convertListed({ tags: ['hide-price'] }))).toEqual([
    undefined,
    undefined,
    undefined,
    undefined,
  ]);
});

describe('a product page', () => {
  const video = (count: number): MediaFragment => ({
    __typename: 'Video',
    id: 'film',
    alt: null,
    mediaContentType: 'VIDEO',
    previewImage: null,
    sources: Array.from({ length: count }, (_, index) => ({
      format: 'mp4',
      height: 1,
      mimeType: 'video/mp4',
      url: `film-${index}`,
      width: 1,
    })),
  });
  const image: MediaFragment = {
    __typename: 'MediaImage',
    id: 'picture',
    alt: null,
    mediaContentType: 'IMAGE',
    image: null,
    previewImage: null,
  };

  test.each<[string, MediaFragment[], string | undefined]>([
    ['a video at the end', [image, video(4)], 'film-3'],
    ['a video with too few sources', [video(3)], undefined],
    ['a video before an image', [video(4), image], undefined],
    ['no media', [], undefined],
  ])('has a video only if a video is its last media item: %s', (_name, media, expected) => {
    expect(convertForPage({ media: { edges: media.map((node) => ({ node })) } }).video).toBe(expected);
  });

  test('has the type "full", and the option values and points of each size', () => {
    expect(convertForPage()).toMatchObject({
      type: 'full',
      descriptionHtml: '<p>Suede.</p>',
      variants: [
        {
          metafields: { product_variant_loyalty_point: '100' },
          optionValues: { Size: { isSelected: true, isSelectable: true } },
        },
        {},
      ],
    });
  });
});

test('a product of a list has the available sizes', () => {
  expect(convertListed({})).toMatchObject({
    availableSizes: [{ label: '9' }],
    metafields: {},
    swatches: [],
    variants: [{ optionValues: { Size: { label: '9' } }, title: '9' }, { available: false }],
  });
});
