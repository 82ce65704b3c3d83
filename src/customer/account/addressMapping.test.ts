import { toAddressInput, toCorlaAddress } from './addressMapping';

const home = {
  id: 'home',
  address1: '1 Main Street',
  address2: null,
  city: 'Springfield',
  company: null,
  firstName: 'Ada',
  lastName: 'Byron',
  name: 'Ada Byron',
  phoneNumber: '+12025550101',
  territoryCode: 'US',
  zip: '12345',
  zoneCode: 'IL',
};

test('an address is the same after it was saved and loaded again', () => {
  const address = toCorlaAddress(home, 'home');
  expect(address).toMatchObject({ countryCode: 'US', stateCode: 'IL', postalCode: '12345', preferred: true });
  const { id: _id, name: _name, ...input } = home;
  expect(toAddressInput(address)).toEqual({ ...input, address2: '', company: '' });
});
