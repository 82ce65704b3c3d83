import {
  mapCorlaAddressToCustomerAddressInput,
  mapCustomerAccountAddressToCorlaAddress,
} from './addressMapping';

const home = {
  id: 'home',
  address1: '1 Main Street',
  city: 'Springfield',
  firstName: 'Ada',
  lastName: 'Byron',
  phoneNumber: '+12025550101',
  territoryCode: 'US',
  zip: '12345',
  zoneCode: 'IL',
};

test('an address is the same after it was saved and loaded again', () => {
  const address = mapCustomerAccountAddressToCorlaAddress(home, 'home');
  expect(address).toMatchObject({ countryCode: 'US', stateCode: 'IL', postalCode: '12345', preferred: true });
  expect({ id: 'home', ...mapCorlaAddressToCustomerAddressInput(address) }).toEqual(home);
});

test.each([
  [{}, { fullName: 'Ada Byron', phone: '+12025550101', phoneHome: '+12025550101', preferred: false }],
  [
    { name: null, lastName: null },
    { fullName: 'Ada', lastName: '' },
  ],
  [{ name: '' }, { fullName: '' }],
  [
    { phoneNumber: null },
    { phone: '', phoneBusiness: undefined, phoneHome: undefined, phoneMobile: undefined },
  ],
])('missing fields of an address: %j', (change, expected) => {
  expect(mapCustomerAccountAddressToCorlaAddress({ ...home, ...change })).toMatchObject(expected);
});

test.each([
  [{ phoneMobile: '2', phoneBusiness: '3' }, '2'],
  [{ phone: '', phoneMobile: '2' }, ''],
])('the phone number that is sent for %j', (phones, phoneNumber) => {
  expect(mapCorlaAddressToCustomerAddressInput({ id: 'home', ...phones })).toEqual({ phoneNumber });
});
