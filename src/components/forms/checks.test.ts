import { getSmsMarketingConsentStateForSubmit, regexSchemaPresets } from './presets';
import { getErrors, matches, meets, required } from './schema';

const email = 'Please enter a valid email address.';

test.each<
  [preset: keyof ReturnType<typeof regexSchemaPresets>, message: string, valid: string[], invalid: string[]]
>([
  [
    'email',
    email,
    ['june@corla.test', 'j.o+1@mail.shop.co.jp'],
    ['', 'june', 'j@corla', 'j@a..b', 'j@a.b.', 'j o@a.b'],
  ],
  ['emailNotRequired', email, ['', 'june@corla.test'], ['june']],
])('the preset %s accepts valid values and rejects others', (preset, message, valid, invalid) => {
  const schema = { field: regexSchemaPresets()[preset] };
  const check = (field: string) => getErrors(schema, { field }).get('field');
  expect(valid.map(check)).toEqual(valid.map(() => undefined));
  expect(invalid.map(check)).toEqual(invalid.map(() => message));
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
  const readErrors = (name: string, zip = '') => Object.fromEntries(getErrors(schema, { name, zip }));
  expect(readErrors('')).toEqual({ name: 'is missing' });
  // The space of a Japanese keyboard is white space too.
  expect(readErrors(' \u3000')).toEqual({ name: 'is missing' });
  expect(readErrors('Anne Marie', 'x')).toEqual({ name: 'is odd', zip: 'is odd' });
  expect(readErrors(' June ', '1 ')).toEqual({});
});

test.each([
  [undefined, true, false, undefined],
  ['+12025550123', true, false, 'SUBSCRIBED'],
  ['+12025550123', false, true, 'UNSUBSCRIBED'],
  ['+12025550123', true, true, undefined],
  ['+12025550123', false, false, undefined],
])('the consent that is sent for number %s, switch %s, stored consent %s: %s', (...row) => {
  const [number, isOn, isSubscribed, consent] = row;
  expect(getSmsMarketingConsentStateForSubmit(number, isOn, isSubscribed)).toBe(consent);
});
