import { schema } from '@services/storefront/schema';
import { isEnumType } from 'graphql';
import { isCountryCode } from './countryCodes';

const LETTERS = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];
const pairs = LETTERS.flatMap((first) => LETTERS.map((second) => first + second));

test("the supported countries match the storefront's published schema", () => {
  const type = schema.getType('CountryCode');
  const published = isEnumType(type) ? type.getValues().map((value) => value.name) : [];
  expect(published.length).toBeGreaterThan(100);
  expect(published.filter((code) => !isCountryCode(code))).toEqual([]);
  expect(pairs.filter((code) => isCountryCode(code) && !published.includes(code))).toEqual([]);
});
