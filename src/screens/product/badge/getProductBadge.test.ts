import { type BadgedProduct, getProductBadge } from './getProductBadge';

const createProduct = (overrides: Partial<BadgedProduct>): BadgedProduct => ({
  available: true,
  tags: [],
  ...overrides,
});

test.each<[string, Partial<BadgedProduct>, string | undefined, boolean, string | undefined]>([
  ['no badge', {}, undefined, true, undefined],
  ['pre-order', { tags: ['pre-order'] }, 'Pre-order', true, 'Pre-Order'],
  ['pre-order, sold out', { tags: ['pre-order'], available: false }, 'Pre-order', false, 'Sold Out'],
  ['sold out', { available: undefined }, 'Sold out', false, 'Sold Out'],
  ['placeholder', { productType: 'Placeholder' }, 'Monday 11am CET', false, 'Monday 11am CET'],
  [
    'placeholder with its own text',
    { productType: 'Placeholder', placeholderDisplayTag: 'Friday' },
    'Friday',
    false,
    'Friday',
  ],
  ['available with its own text', { placeholderDisplayTag: 'New' }, 'New', true, undefined],
  ['in-store only', { tags: ['In Store Only'] }, 'In-Store Only', false, 'In Store Only'],
  ['a tag in the wrong case', { tags: ['in store only'] }, undefined, true, undefined],
  ['two badges', { tags: ['web-exclusive', 'online-only'] }, 'Online only', true, undefined],
  ['for kids', { tags: ['Kids'] }, 'Kids', true, undefined],
  ['for kids and men', { tags: ['kids', 'mens'] }, undefined, true, undefined],
])('the badge of a product: %s', (_name, overrides, badgeText, canAddToCart, ctaText) => {
  expect(getProductBadge({ product: createProduct(overrides) })).toMatchObject({ canAddToCart });
  const badge = getProductBadge({ product: createProduct(overrides) });
  expect([badge.badgeText, badge.ctaText]).toEqual([badgeText, ctaText]);
});

test('the badge "Made-to-order" has the color of the member’s tier, or the black tier’s secondary color', () => {
  const tierInfo = { isBlackTier: false, secondaryHexColor: '#000000', tierColor: '#A64B2F' };
  const getColor = (tier?: typeof tierInfo) =>
    getProductBadge({ product: createProduct({ tags: ['made-to-order'] }), tierInfo: tier }).badgeStyle
      ?.textColor;
  expect([getColor(), getColor(tierInfo), getColor({ ...tierInfo, isBlackTier: true })]).toEqual([
    '#277163',
    '#a64b2f',
    '#000000',
  ]);
  // The original color would be illegible on white.
  expect(getColor({ ...tierInfo, tierColor: '#B9A88A' })).toBe('#6f6553');
});
