import { getErrors } from '@/components/forms/schema';
import { createAddressSchema, getStates, toValues } from './addressValues';

const territory = {
  id: '1',
  address1: '12 Calle Luna',
  city: 'San Juan',
  countryCode: 'US',
  firstName: 'María José',
  lastName: "O'Neill",
  phone: '+17875550142',
  postalCode: '00901',
  stateCode: 'PR',
};

test('an address of a territory can be opened and saved as it is', () => {
  expect(getStates('US', territory)).toContainEqual({ label: 'Puerto Rico', value: 'PR' });
  expect(getStates('US')).not.toContainEqual(expect.objectContaining({ value: 'PR' }));
  const values = toValues(territory);
  expect(values.stateCode).toBe('PR');
  expect(getErrors(createAddressSchema(territory), values)).toEqual(new Map());
});

test.each([
  ['+1 510 555 0117', true],
  ['+44 7400 123456', true],
  ['+81 90-1234-5678', true],
  ['+33 6 12 34 56 78', true],
  ['+4915123456789', true],
  ['510-555-0117', true],
  ['+1 510', false],
  ['call me', false],
])('a phone number like %s is taken: %s', (phone, isTaken) => {
  const errors = getErrors(createAddressSchema(), { ...toValues(territory), phone });
  expect(errors.has('phone')).toBe(!isTaken);
});
