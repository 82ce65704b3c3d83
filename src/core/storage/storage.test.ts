import { runExclusive } from '@framework/storage/runExclusive';
import { multiGet } from '@platform/storage/storage';
import { ONE_HOUR_IN_MS } from '@/core/constants';
import { getExpirationStorageValue, setExpirationStorageValue } from './expiration';
import {
  deleteStorageValue,
  getStorageValue,
  getStorageValues,
  setStorageValue,
  setStorageValues,
} from './storage';

const consoleError = jest.spyOn(console, 'error').mockImplementation();

test.each<[unknown, string]>([
  [1.5, '1.5'],
  [false, 'false'],
  [null, 'null'],
  [['a', { b: 1 }], '["a",{"b":1}]'],
  ['{"a":1}', '{"a":1}'],
])('%j is stored as %s', async (value, text) => {
  await setStorageValue('key', value);
  expect(await getStorageValue('key')).toBe(text);
});

test.each([undefined, () => 1, Symbol('a'), 1n])(
  '%p is refused before anything is written',
  async (value) => {
    await setStorageValue('first', 'old');
    await expect(setStorageValues({ first: 'new', second: value })).rejects.toThrow(
      'Unsupported value. Add normalizer to asyncstorage',
    );
    expect(await getStorageValue('first')).toBe('old');
  },
);

test('`getStorageValue` returns undefined for an empty string, unlike `getStorageValues`', async () => {
  await setStorageValue('empty', '');
  expect(await getStorageValue('empty')).toBeUndefined();
  expect(await getStorageValues('empty', 'missing')).toEqual({ empty: '', missing: undefined });
});

const throwStoreFull = () => {
  throw new Error('Store full');
};

test('failures of writes and deletions are logged, those of reads are thrown', async () => {
  const store = jest.replaceProperty(globalThis, 'localStorage', {
    ...localStorage,
    getItem: throwStoreFull,
    setItem: throwStoreFull,
    removeItem: throwStoreFull,
  });
  await expect(setStorageValue('key', 1)).resolves.toBeUndefined();
  expect(await deleteStorageValue('key')).toBe(false);
  await expect(getStorageValue('key')).rejects.toThrow('Store full');
  expect(consoleError).toHaveBeenCalledTimes(2);
  store.restore();
  expect(await deleteStorageValue('missing')).toBe(true);
});

test('a value is valid while the device is full, and stored once it has space again', async () => {
  await setStorageValue('bag', 'old');
  const fullStorage = { ...localStorage, getItem: localStorage.getItem, setItem: throwStoreFull };
  const replacement = jest.replaceProperty(globalThis, 'localStorage', fullStorage);
  await setStorageValues({ bag: 'new', hat: 'red' });
  expect(await getStorageValue('bag')).toBe('new');
  await deleteStorageValue('hat');
  replacement.restore();
  expect(await getStorageValues('bag', 'hat')).toEqual({ bag: 'new' });
  expect(await multiGet(['bag'])).toEqual([['bag', 'new']]);
});

test('an expired value is not returned, but stays in the storage', async () => {
  jest.useFakeTimers({ now: new Date('2024-01-31T12:00:00Z') });
  await setExpirationStorageValue('token', { id: 1 }, 12 * ONE_HOUR_IN_MS);

  jest.setSystemTime(new Date('2024-02-01T00:00:00Z'));
  expect(await getExpirationStorageValue('token')).toEqual({
    expiresAt: '2024-02-01T00:00:00.000Z',
    data: { id: 1 },
  });
  expect(await getExpirationStorageValue('missing')).toBeUndefined();

  jest.setSystemTime(new Date('2024-02-01T00:00:00.001Z'));
  expect(await getExpirationStorageValue('token')).toBeUndefined();
  expect(await getStorageValue('token')).toContain('"id":1');
  jest.useRealTimers();
});

test.each([
  ['{"expiresAt":"soon","data":7}', 7],
  ['{"expiresAt":null,"data":7}', 7],
  ['{"expiresAt":"2999-01-01"}', undefined],
  ['7', undefined],
  ['not JSON', undefined],
])('the stored value %s is read as %p', async (text, data) => {
  await setStorageValue('key', text);
  expect((await getExpirationStorageValue('key'))?.data).toBe(data);
});

test('changes of a list run in order, even after a failure', async () => {
  const add = (item: string) =>
    runExclusive('list', async () => {
      const list = (await getStorageValue('list')) ?? '';
      await setStorageValue('list', list + item);
      if (item === 'b') throw new Error('Refused');
      return item;
    });
  const other = runExclusive('other list', () => 'at once');
  const edits = await Promise.allSettled([add('a'), add('b'), add('c')]);
  expect(edits.map(({ status }) => status)).toEqual(['fulfilled', 'rejected', 'fulfilled']);
  expect(await getStorageValue('list')).toBe('abc');
  expect(await other).toBe('at once');
});
