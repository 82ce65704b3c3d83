import { validateCountry } from './validateCountry';

test.each([
  ['SE', 'SE'],
  ['se', ''],
  ['XX', ''],
  ['', ''],
])('of "%s" remains "%s"', (code, valid) => {
  expect(validateCountry(code)).toBe(valid);
});
