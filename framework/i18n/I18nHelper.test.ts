import { I18nHelper } from './I18nHelper';

test('the key tree covers all languages, and plural forms of a text are one key', () => {
  const helper = new I18nHelper();
  helper.addTranslations({
    en: { cart: { items: { one: 'An item', other: 'Items' }, note: { 0: 'a', 1: 'b' } } },
  });
  expect(helper.addTranslations({ ja: { cart: { only: '限定' } } })).toEqual({
    cart: {
      items: 'cart.items',
      note: { 0: 'cart.note.0', 1: 'cart.note.1' },
      only: 'cart.only',
    },
  });
});

test('a missing text falls back to the language without its region, then to English', () => {
  const helper = new I18nHelper();
  helper.addTranslations({
    en: { a: 'en', b: 'en', c: 'en' },
    ja: { a: 'ja', b: '' },
    'ja-JP': { a: 'ja-JP' },
  });
  helper.setLocale('ja-JP');
  expect(['a', 'b', 'c'].map((key) => helper.string(key))).toEqual(['ja-JP', '', 'en']);
});

test('a number selects the plural form, and a placeholder without a value remains', () => {
  const helper = new I18nHelper();
  helper.addTranslations({
    en: {
      helpful: { zero: '', one: 'One person', other: '{{count}} people' },
      few: { other: 'All {{count}}' },
    },
  });
  expect([0, 1, 7].map((count) => helper.string('helpful', { count }))).toEqual([
    '',
    'One person',
    '7 people',
  ]);
  expect(helper.string('few', { count: 1 })).toBe('All 1');
  expect(helper.string('few')).toBe('All {{count}}');
});
