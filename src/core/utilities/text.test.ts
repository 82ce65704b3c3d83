import { parseNumber } from './numbers';
import { cleanText, normalizeBrandName, removeNonAlphaNumeric, toHalfWidth, toSingleLine } from './text';

test('strings are cleaned', () => {
  expect(cleanText(' “Women’s” ‘Tee’ ')).toBe(`"Women's" 'Tee'`);
  expect(removeNonAlphaNumeric('A-b é_1!')).toBe('Ab1');
  expect(['corla-womens', 'mens-field-coat', 'Mens'].map(normalizeBrandName)).toEqual([
    'corla',
    'fieldcoat',
    'Mens',
  ]);
});

test('line breaks become spaces, and full-width characters become half-width', () => {
  expect(toSingleLine(' 418 Linden Street,\r\n  Apt 6C\n')).toBe('418 Linden Street, Apt 6C');
  expect(
    ['ＳＯＣＫＳ－１０', '１００ー０００１', 'サマー１０', 'ｊｕｎｅ＠ｃｏｒｌａ．ｔｅｓｔ'].map(toHalfWidth),
  ).toEqual(['SOCKS-10', '100-0001', 'サマー10', 'june@corla.test']);
});

test('numbers are parsed from strings', () => {
  const values = [' 7 ', ' ', '0x10', '-1.5e2', '12abc', true, null, Number.NaN, 'Infinity', 0];
  expect(values.map(parseNumber)).toEqual([
    7,
    0,
    16,
    -150,
    undefined,
    undefined,
    undefined,
    undefined,
    undefined,
    0,
  ]);
});
