import { getSmsMarketingConsentStateForSubmit, regexSchemaPresets } from './presets';
import { getErrors, matches, meets, required } from './schema';

const email = 'Please enter a valid email address.';
const phone = 'Please enter a valid phone number';

test.each<
  [preset: keyof ReturnType<typeof regexSchemaPresets>, message: string, good: string[], bad: string[]]
>([
  [
    'email',
    email,
    ['june@corla.test', 'j.o+1@mail.shop.co.jp'],
    ['', 'june', 'j@corla', 'j@a..b', 'j@a.b.', 'j o@a.b'],
  ],
  ['emailNotRequired', email, ['', 'june@corla.test'], ['june']],
  [
    'phone2',
    phone,
    [
      '',
      '2025550123',
      '202-555-0123',
      '202 555 0123',
      '(202) 555-0123',
      // As the shop keeps them.
      '+12025550123',
      '+447911123456',
      '+819012345678',
    ],
    ['5550123', '1234567890123', '+1 202 555 0123', '+02025550123', 'phone'],
  ],
])('the preset %s', (preset, message, good, bad) => {
  const schema = { field: regexSchemaPresets()[preset] };
  const check = (field: string) => getErrors(schema, { field }).get('field');
  expect(good.map(check)).toEqual(good.map(() => undefined));
  expect(bad.map(check)).toEqual(bad.map(() => message));
});

test('the first failing check speaks, and an empty field is asked only by those that care', () => {
  const schema = {
    name: [
      meets((value) => value.trim() !== '', 'is blank'),
      required('is missing'),
      matches(/^\w+$/, 'is odd'),
    ],
    zip: [matches(/^\d+$/, 'is odd')],
  };
  const errorsOf = (name: string, zip = '') => Object.fromEntries(getErrors(schema, { name, zip }));
  expect(errorsOf('')).toEqual({ name: 'is blank' });
  expect(errorsOf('Anne Marie', 'x')).toEqual({ name: 'is odd', zip: 'is odd' });
  expect(errorsOf('June', '1')).toEqual({});
});

test.each([
  [undefined, true, false, undefined],
  ['+12025550123', true, false, 'SUBSCRIBED'],
  ['+12025550123', false, true, 'UNSUBSCRIBED'],
  ['+12025550123', true, true, undefined],
  ['+12025550123', false, false, undefined],
])('with the number %s, the switch %s and the stored consent %s the shop is told: %s', (...row) => {
  const [number, isOn, isSubscribed, told] = row;
  expect(getSmsMarketingConsentStateForSubmit(number, isOn, isSubscribed)).toBe(told);
});
