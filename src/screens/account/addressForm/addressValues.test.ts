import { getErrors } from '@/components/forms/schema';
import { createAddressSchema, getStateOptions, toAddress, toFormValues } from './addressValues';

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

const values = toFormValues(territory);

test('an address in a territory can be opened and saved unchanged', () => {
  expect(getStateOptions('US', territory)).toContainEqual({ label: 'Puerto Rico', value: 'PR' });
  expect(getStateOptions('US')).not.toContainEqual(expect.objectContaining({ value: 'PR' }));
  expect(values.stateCode).toBe('PR');
  expect(getErrors(createAddressSchema(territory), values)).toEqual(new Map());
});

test.each([
  ['Zoë Anne', true],
  ["O'Hara-Smith", true],
  ['山田 花子', true],
  ['J@ne', false],
])('the form accepts the first name %s: %s', (firstName, isAccepted) => {
  const errors = getErrors(createAddressSchema(territory), { ...values, firstName });
  expect(errors.has('firstName')).toBe(!isAccepted);
});

test.each([
  ['US', '510-555-0117', '+15105550117'],
  ['US', '+44 7400 123456', '+447400123456'],
  ['GB', '07911 123456', '+447911123456'],
  ['JP', '090-1234-5678', '+819012345678'],
  ['DE', '0151 23456789', '+4915123456789'],
  ['US', '07911 123456', undefined],
  ['US', '+1 510', undefined],
  ['US', 'call me', undefined],
])('for an address in %s the phone %s is sent as %s', (countryCode, phone, sent) => {
  const address = { ...values, countryCode, phone };
  expect(getErrors(createAddressSchema(), address).has('phone')).toBe(!sent);
  if (sent) expect(toAddress(address).phone).toBe(sent);
});

test.each([
  ['JP', '１００－０００１', '100-0001'],
  ['JP', '〒100ー0001', '100-0001'],
  ['JP', '1000001', '100-0001'],
  ['IL', '9438303', '9438303'],
  ['GB', 'SW1A 1AA', 'SW1A 1AA'],
  ['HK', '', ''],
  ['AE', '', ''],
  ['QA', '', ''],
  ['PA', '', ''],
  ['US', ' ', undefined],
  ['US', '?', undefined],
])('in %s the postal code %j is sent as %j', (countryCode, postalCode, sent) => {
  const address = { ...values, countryCode, postalCode };
  expect(getErrors(createAddressSchema(), address).has('postalCode')).toBe(sent === undefined);
  if (sent !== undefined) expect(toAddress(address).postalCode).toBe(sent);
});
