import { secureStorage } from './secureStorage';

test('a service finds its own secrets, with any names', async () => {
  const customers = secureStorage('customer.accounts');
  await Promise.all([
    customers.set('session/shop.test', 'one'),
    customers.set('session_shop.test', 'two'),
    secureStorage().set('salt', 'three'),
  ]);
  expect((await customers.keys()).toSorted()).toEqual(['session/shop.test', 'session_shop.test']);
  expect(await customers.get('session/shop.test')).toBe('one');
  await customers.remove('session/shop.test');
  expect(await customers.get('session/shop.test')).toBeNull();
  expect(await customers.keys()).toEqual(['session_shop.test']);
  expect(await secureStorage().get('salt')).toBe('three');
});
