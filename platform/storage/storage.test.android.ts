import { phoneStorage, RNCAsyncStorage } from '@tests/phone/storage';
import { getAllKeys, multiGet, multiRemove, multiSet } from './storage';

test('a value that was removed on a full phone is gone at once, and deleted when there is space', async () => {
  await multiSet([
    ['seen', 'boots'],
    ['email', 'june@corla.test'],
  ]);
  phoneStorage.isFull = true;
  await multiRemove(['seen', 'email']);
  await expect(multiSet([['seen', 'cap']])).rejects.toBeDefined();
  expect([await getAllKeys(), await multiGet(['seen'])]).toEqual([[], [['seen', null]]]);

  phoneStorage.isFull = false;
  await multiSet([['seen', 'tee']]);
  expect(await multiGet(['seen'])).toEqual([['seen', 'tee']]);
  RNCAsyncStorage.getAllKeys((_error, storedKeys) => expect(storedKeys).toEqual(['seen']));
});

test('a value stays stored even if earlier changes of its key fail', async () => {
  await multiSet([['seen', 'boots']]);
  phoneStorage.isFull = true;
  const failing = Promise.allSettled([multiRemove(['seen']), multiSet([['seen', 'cap']])]);
  phoneStorage.isFull = false;
  await Promise.all([failing, multiSet([['email', 'theo@corla.test']]), multiSet([['seen', 'tee']])]);
  expect(await multiGet(['seen'])).toEqual([['seen', 'tee']]);
});
