import { schema } from '@services/storefront/schema';
import { isEnumType } from 'graphql';
import { isCountryCode, isLanguageCode } from './codes';

const LETTERS = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];
const pairs = LETTERS.flatMap((first) => LETTERS.map((second) => first + second));

test.each([
  ['CountryCode', isCountryCode],
  ['LanguageCode', isLanguageCode],
])('the codes are those of the published schema: %s', (name, isKnown) => {
  const type = schema.getType(name);
  const published = isEnumType(type) ? type.getValues().map((value) => value.name) : [];
  expect(published.length).toBeGreaterThan(100);
  expect(published.filter((code) => !isKnown(code))).toEqual([]);
  expect(pairs.filter((code) => isKnown(code) && !published.includes(code))).toEqual([]);
});
