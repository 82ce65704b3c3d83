import { prioritySort } from './lists';
import { arrayToKeyRecord, cleanObject, omitKeys } from './records';

test('`cleanObject` and `omitKeys` return copies', () => {
  const record = { missing: undefined, empty: null, zero: 0 };
  expect(Object.keys(cleanObject(record))).toEqual(['empty', 'zero']);
  expect(omitKeys(record, ['missing', 'zero'])).toEqual({ empty: null });
  expect(Object.keys(record)).toHaveLength(3);
});

test('items are mapped by their key, and the last item of a key counts', () => {
  const items = [
    { key: 'a', n: 1 },
    { key: '', n: 2 },
    { key: 'a', n: 3 },
    { key: '__proto__', n: 4 },
  ];
  const record = arrayToKeyRecord(items, ({ key }) => key);
  expect(Object.entries(record)).toEqual([
    ['a', items[2]],
    ['__proto__', items[3]],
  ]);
  expect(arrayToKeyRecord(null, String)).toEqual({});
});

test('items in the list of priorities come first, in its order', () => {
  const sizes = ['b', 'M', 'a', 'S', 'c'];
  const compare = prioritySort(['S', 'M'], (first, second) => second.localeCompare(first));
  expect(sizes.sort(compare)).toEqual(['S', 'M', 'c', 'b', 'a']);
});
