import { getSmsMarketingConsentStateForSubmit, regexSchemaPresets } from './presets';
import { getErrors, matches, meets, required } from './schema';

const email = 'Please enter a valid email address.';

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
])('the preset %s', (preset, message, good, bad) => {
  const schema = { field: regexSchemaPresets()[preset] };
  const check = (field: string) => getErrors(schema, { field }).get('field');
  expect(good.map(check)).toEqual(good.map(() => undefined));
  expect(bad.map(check)).toEqual(bad.map(() => message));
});

test('the first failing check sets the message, and only some checks apply to an empty field', () => {
  const schema = {
    name: [
      required('is missing'),
      meets((value) => value !== 'Nobody', 'is nobody'),
      matches(/^\w+$/, 'is odd'),
    ],
    zip: [matches(/^\d+$/, 'is odd')],
  };
  const errorsOf = (name: string, zip = '') => Object.fromEntries(getErrors(schema, { name, zip }));
  expect(errorsOf('')).toEqual({ name: 'is missing' });
  // The space of a Japanese keyboard is white space too.
  expect(errorsOf(' \u3000')).toEqual({ name: 'is missing' });
  expect(errorsOf('Anne Marie', 'x')).toEqual({ name: 'is odd', zip: 'is odd' });
  expect(errorsOf(' June ', '1 ')).toEqual({});
});

test.each([
  [undefined, true, false, undefined],
  ['+12025550123', true, false, 'SUBSCRIBED'],
  ['+12025550123', false, true, 'UNSUBSCRIBED'],
  ['+12025550123', true, true, undefined],
  ['+12025550123', false, false, undefined],
])('with the number %s, the switch %s and the stored consent %s the shop receives: %s', (...row) => {
  const [number, isOn, isSubscribed, told] = row;
  expect(getSmsMarketingConsentStateForSubmit(number, isOn, isSubscribed)).toBe(told);
});
