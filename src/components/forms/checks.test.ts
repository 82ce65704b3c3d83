/*
 * Tests the schema's checks through `getErrors`, which takes a schema and values and returns a map
 * with a message for each failing field.
 */
import { emailChecks } from './presets';
import { getErrors, matches, meets, required } from './schema';

test.each([
  ['', true],
  ['june@corla.test', true],
  ['j.o+1@mail.shop.co.jp', true],
  ['june', false],
  ['j@corla', false],
  ['j@a..b', false],
  ['j@a.b.', false],
  ['j o@a.b', false],
])('"%s" passes the checks of an e-mail address: %s', (email, passes) => {
  // A passing address has no entry in the map, so `get` returns `undefined`.
  const errors = getErrors({ email: emailChecks() }, { email });
  expect(errors.get('email')).toBe(passes ? undefined : 'Please enter a valid email address.');
});

test('the first failing check sets the message, and only some checks apply to an empty field', () => {
  // The order counts: an empty name also fails the pattern, but `required` comes first and sets
  // the message.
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
  // The patterns allow no spaces, so this passes only because outer white space is removed before
  // the checks.
  expect(readErrors(' June ', '1 ')).toEqual({});
});
