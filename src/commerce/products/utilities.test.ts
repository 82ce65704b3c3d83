import { content } from '@framework/env/env';
import { encodeId } from '@framework/storefront-api/ids';
import { secureStorage } from '@platform/storage/secureStorage';
import { isCorlaChatUrl, transformMenuData } from '@/commerce/menus/menus';
import { generateEntryHash } from './entryHash';
import { getColor, getSingleSizeVariantId, getTitle, matchesProductId } from './lookUps';
import { makeCurrency, updateCurrencyValue, voskMoneyToCurrencyValue } from './money';
import { collectionSortingOptions } from './sortingOptions';
import { voskWishlistProductToWishlistProduct } from './wishlistProducts';

describe('look-ups', () => {
  test.each([
    ['Suede. Color: Off White', 'Off'],
    ['COLOR: Bone.', 'Bone'],
    ['color: 9', ''],
    ['Suede.', undefined],
    [undefined, undefined],
  ])('the color in "%s" is %s', (text, color) => {
    expect(getColor(text)).toBe(color);
  });

  test.each([
    ['Runner - Low - Chalk', ['Runner - Low', 'Chalk']],
    ['Runner', ['Runner', '']],
    [undefined, ['', '']],
  ])('the title "%s" ends with its color, if it has one', (title, parts) => {
    expect(getTitle(title)).toEqual(parts);
  });

  test('a product is found by its id, encoded or not, and by its handle', () => {
    const product = { id: 'gid://shopify/Product/7', slug: 'runner' };
    const matches = (id: string | undefined) => matchesProductId(id)(product);
    expect([product.id, encodeId(product.id), 'runner'].map(matches)).toEqual([true, true, true]);
    expect(['gid://shopify/Product/8', 'boot', '', undefined].map(matches)).not.toContain(true);
    expect(matchesProductId('runner')(undefined)).toBe(false);
  });

  test('only a product with a single size needs no selection', () => {
    expect(getSingleSizeVariantId({ variants: [{ id: 'a' }] })).toBe('a');
    expect(getSingleSizeVariantId({ variants: [{ id: 'a' }, { id: 'b' }] })).toBeUndefined();
  });
});

describe('money', () => {
  const toText = (money: ReturnType<typeof makeCurrency>) => money && `${money.value} ${money.currencyCode}`;

  test('zero is a valid amount, a missing one is not', () => {
    expect(toText(makeCurrency(0))).toBe('0 USD');
    for (const amount of [undefined, null, '', 'unknown'])
      expect(makeCurrency(amount, 'EUR')).toBeUndefined();
    expect(toText(voskMoneyToCurrencyValue({ currencyCode: 'JPY' }))).toBe('0 JPY');
    expect(toText(updateCurrencyValue(makeCurrency('9.95', 'EUR'), 0))).toBe('0 EUR');
    expect(toText(updateCurrencyValue(makeCurrency('9.95', 'EUR')))).toBe('9.95 EUR');
  });
});

test('some sort orders have their own titles', () => {
  const titles = new Map(collectionSortingOptions.map(({ id, title }) => [id, title]));
  expect(titles.get('COLLECTION_DEFAULT')).toBe('Featured');
  expect(titles.get('PRICE ASC')).toBe('Price, low to high');
  expect(titles.get('TITLE DESC')).toBe('Z-A');
});

describe('a menu link', () => {
  const site = 'https://www-us.localhost';

  test.each([
    [`${site}/chat`, true],
    [`${site}/chat//?from=app`, true],
    ['http://localhost/chat', true],
    [`${site}/chat/about`, false],
    ['https://notlocalhost/chat', false],
    ['https://www-us.localhost.example.com/chat', false],
    ['/chat', false],
    [null, false],
  ])('%s leads to the chat: %s', (url, expected) => {
    expect(isCorlaChatUrl(url)).toBe(expected);
  });

  test('to the chat leads to the contact page instead, at the top level of the secondary menu', () => {
    const item = { url: `${site}/chat`, items: [{ url: `${site}/chat` }] };
    const menu = { handle: '2024-secondary', items: [item, { url: `${site}/pages/faq` }] };
    expect(transformMenuData(menu)).toEqual({
      ...menu,
      items: [{ ...item, url: content.helpContactUrl }, menu.items[1]],
    });
    const other = { ...menu, handle: 'shop-mens' };
    expect(transformMenuData(other)).toBe(other);
  });
});

test('a product of the back-end’s wishlist may lack most of its fields', () => {
  expect(
    voskWishlistProductToWishlistProduct({
      id: '1',
      handle: 'runner',
      image: { src: 'a.jpg' },
      variants: { nodes: [{ id: '2', option1: '9' }, { id: '3' }] },
    }),
  ).toEqual({
    id: '1',
    description: '',
    handle: 'runner',
    title: '',
    images: [{ uri: 'a.jpg' }],
    variants: [
      { id: '2', title: '', optionValues: { 9: { label: '9', value: '9' } } },
      { id: '3', title: '', optionValues: { '': { label: '', value: '' } } },
    ],
  });
});

describe('the hash of a drawing entry', () => {
  const id = 'gid://shopify/ProductVariant/42';
  const hash = (merchandiseId: string) => generateEntryHash(merchandiseId, '靴 - Chalk', 'ada@example.com');

  test('is the same for encoded and decoded ids', async () => {
    await secureStorage().set('8', 'ab'.repeat(16));
    expect(await hash(id)).toBe('ef42ce0195027408bdd1d94dcaa583470b53e57cea84c6459b992657a1c04556');
    expect(await hash(encodeId(id))).toBe(await hash(id));
  });

  test('is not created without the salt, since the entry would be refused after the payment', async () => {
    await secureStorage().remove('8');
    await expect(hash(id)).rejects.toThrow('salt');
  });
});
