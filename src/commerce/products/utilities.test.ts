import { content } from '@framework/env/env';
import { encodeId } from '@framework/storefront-api/ids';
import { secureStorage } from '@platform/storage/secureStorage';
import { isCorlaChatUrl, transformMenuData } from '@/commerce/menus/menus';
import { generateEntryHash } from './entryHash';
import { getSingleSizeVariantId, getTitle, matchesProductId } from './lookUps';
import { collectionSortingOptions } from './sortingOptions';

describe('look-ups', () => {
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
