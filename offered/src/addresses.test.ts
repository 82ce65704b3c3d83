import { corlaAddressToCorlaAddressLegacy, customerAddress, savedAddresses } from './addresses';

describe('an address', () => {
  const address = {
    id: 'a',
    address1: '1 Main St',
    address2: null,
    city: 'Monaco',
    company: null,
    countryCodeV2: 'MC',
    firstName: 'Ada',
    lastName: 'Lee',
    name: 'Ada Lee',
    phone: null,
    province: null,
    zip: '98000',
  };

  test('needs no province, but a postal code', () => {
    expect(customerAddress(address, 'a')).toMatchObject({
      preferred: true,
      stateCode: '',
      postalCode: '98000',
    });
    expect(customerAddress({ ...address, zip: '' })).toBeUndefined();
  });

  test('is not in the address book if it is incomplete', () => {
    const edges = [address, { ...address, id: 'b', city: null }, { ...address, id: 'c' }].map((node) => ({
      node,
    }));
    const saved = savedAddresses({ addresses: { edges }, defaultAddress: { id: 'c' } });
    expect(saved.map(({ id, preferred }) => [id, preferred])).toEqual([
      ['a', false],
      ['c', true],
    ]);
  });
});

test('an address of the app becomes a legacy one', () => {
  const address = { id: 'a', city: 'Kyoto', company: 'Corla' };
  expect(corlaAddressToCorlaAddressLegacy(address)).toEqual({ id: 'a', city: 'Kyoto', companyName: 'Corla' });
});
