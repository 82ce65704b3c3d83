import Big from 'big.js';
import { keys } from './en';
import { kitI18n, translationKeys } from './kitI18n';

const { tarvik } = translationKeys;

const listLeaves = (tree: object): string[] =>
  Object.values(tree).flatMap((value) => (typeof value === 'string' ? [value] : listLeaves(value)));

test('each string has its own key, and plural forms share one', () => {
  expect(Object.keys(translationKeys)).toEqual(['tarvik']);
  expect(Object.keys(tarvik)).toEqual(Object.keys(keys.tarvik));
  const leaves = listLeaves(translationKeys);
  expect(new Set(leaves).size).toBe(leaves.length);
  expect(tarvik.reviews.helpfulCount).toBe('tarvik.reviews.helpfulCount');
  expect(kitI18n.string(tarvik.cart.error)).toBe(keys.tarvik.cart.error);
});

test('forms with the same errors share their messages', () => {
  const { changePassword, registration, updateNameOrEmail } = tarvik;
  const messages = [
    changePassword.form.errors.password.tooShort,
    registration.errors.password.tooShort,
    updateNameOrEmail.form.password.error.tooShort,
  ].map((key) => kitI18n.string(key, { minCharacters: 8 }));
  expect(new Set(messages)).toEqual(new Set(['Password should have at least 8 characters']));
});

test('numbers, money, and dates are formatted in English', () => {
  expect([0, 1, 7].map((count) => kitI18n.string(tarvik.reviews.helpfulCount, { count }))).toEqual([
    '',
    'One person found this helpful',
    '7 people found this helpful',
  ]);
  expect(kitI18n.currency({ value: new Big('1234.5'), currencyCode: 'USD' })).toBe('$1,234.50');
  expect(kitI18n.date(new Date(2026, 0, 31))).toBe('Jan 31, 2026');
});
