import { fillPhone, keyStoreCalls, restartProcess } from '@tests/phone/secureStore';
import { secureStorage } from './secureStorage';

test('each service has its own secrets, whose keys can contain any character', async () => {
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

async function restart(): Promise<typeof secureStorage> {
  restartProcess();
  jest.resetModules();
  keyStoreCalls.length = 0;
  return (await import('./secureStorage')).secureStorage;
}

test('each secret is read once, and only changes are written', async () => {
  await secureStorage('members').set('token', 'one');
  const open = await restart();
  const readTwice = () => Promise.all([open('members').get('token'), open('members').get('token')]);
  expect(await readTwice()).toEqual(['one', 'one']);
  await open('members').set('token', 'one');
  expect(keyStoreCalls).toEqual(['read item.token']);
  await Promise.all([open('members').set('token', 'two'), open('members').set('token', 'one')]);
  expect(keyStoreCalls.slice(1)).toEqual(['write item.token', 'write item.token']);
  await open('members').remove('token');
  expect(await readTwice()).toEqual([null, null]);
  expect(await (await restart())('members').get('token')).toBeNull();
});

test('a secret that is removed on a full phone stays removed, and the others stay stored', async () => {
  const members = secureStorage('members');
  await Promise.all([members.set('token', 'one'), secureStorage('notes').set('note', 'two')]);
  fillPhone();
  await members.set('later', 'three');
  await members.remove('token');
  const open = await restart();
  expect(await open('members').get('token')).toBeNull();
  expect(await open('members').keys()).toEqual(['later']);
  expect([await open('members').get('later'), await open('notes').get('note')]).toEqual(['three', 'two']);
});
