import Big from 'big.js';
import { i18n, keys, loadTranslations, updateTranslations } from './i18n';

const japanese = { language: 'ja' } as const;
const english = { language: 'en' } as const;

test('text stays English until the Japanese translations have loaded, and a failed load can be retried', async () => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation();
  jest.doMock('./tables/ja', () => {
    throw new Error('offline');
  });
  await loadTranslations(japanese);
  expect(consoleError).toHaveBeenCalledWith(expect.objectContaining({ message: 'offline' }));
  updateTranslations(japanese);
  expect([i18n.currentLocale(), i18n.string(keys.errors.retry)]).toEqual(['en', 'Retry']);

  jest.dontMock('./tables/ja');
  await loadTranslations(japanese);
  updateTranslations(japanese);
  expect([i18n.currentLocale(), i18n.string(keys.errors.retry)]).toEqual(['ja', '再試行']);
  expect(i18n.string(keys.accessibility.closeBtn)).toBe('Close Button');
});

test('every key is the path of its text, with one or both languages loaded', () => {
  const before = keys;
  updateTranslations(english);
  expect(keys).not.toBe(before);
  expect(keys).toEqual(before);
  expect(keys.pdp.addToBag).toBe('pdp.addToBag');
  expect(keys.joinNowForm.loyaltyDisclosure[3]).toBe('joinNowForm.loyaltyDisclosure.3');
});

test('placeholders are replaced by the unescaped values', () => {
  updateTranslations(english);
  expect(i18n.string(keys.cart.cartItems, { count: 1 })).toBe('My Bag (1)');
  expect(i18n.string(keys.pdp.priceRange, { min: 0, max: 500 })).toBe('Price: 0 - 500');
  expect(i18n.string(keys.pip.noResultsFor, { keyword: "<b>$& {{count}}'" })).toBe(
    'No Results for "<b>$& {{count}}\'".',
  );
});

test('an empty text is valid, and a missing key logs a warning', () => {
  const consoleWarn = jest.spyOn(console, 'warn').mockImplementation();
  expect(i18n.string(keys.id.content.description)).toBe('');
  expect(consoleWarn).not.toHaveBeenCalled();
  expect(i18n.string(undefined)).toBe('');
  expect(consoleWarn.mock.calls).toEqual([['translationKey is undefined']]);
});

describe('numbers and money', () => {
  beforeEach(() => i18n.setLocale('en'));

  test.each([
    ['1234.5', '1,234.5'],
    [' 12.5 points', '12.5'],
    [new Big('0.1').plus('0.2'), '0.3'],
    [Number.POSITIVE_INFINITY, '∞'],
  ])('%p is formatted as %s', (value, text) => {
    expect(i18n.number(value)).toBe(text);
  });

  test.each([['points'], [Number.NaN], [undefined], [null], [true], [[1]]])('%p is not a number', (value) => {
    expect(() => Reflect.apply(i18n.number, i18n, [value])).toThrow(
      'Provided argument is not a valid number',
    );
  });

  test('an amount has its own currency, or else the given one, or that of the options', () => {
    expect(i18n.currency({ value: new Big(5), currencyCode: 'EUR' }, 'USD')).toBe('€5.00');
    expect(i18n.currency('1250', 'USD', { maximumFractionDigits: 0 })).toBe('$1,250');
    expect(i18n.currency(5, undefined, { currency: 'JPY', style: 'percent' })).toBe('¥5');
    i18n.setLocale('ja');
    expect(i18n.currency(new Big(1250), 'JPY')).toBe('￥1,250');
  });

  test('a missing currency is reported before a missing amount', () => {
    const format = (...args: unknown[]) => Reflect.apply(i18n.currency, i18n, args);
    expect(() => format(undefined)).toThrow('You must provide a currency');
    expect(() => format({ value: 5, currencyCode: '' }, 'USD')).toThrow('You must provide a currency');
    expect(() => format(undefined, 'USD')).toThrow('Provided argument is not a valid number');
  });
});
