import { toISOString } from '@/core/dates';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import {
  addEnteredDrawing,
  getEnteredDrawingStatus,
  getEnteredDrawings,
  removeEnteredDrawing,
} from './enteredDrawings';
import { getDrawingType } from './getDrawingType';

const KEY = AsyncStorageKeys.EnteredDrawings;
const START = Date.UTC(2030, 0, 1);
const FIVE_MINUTES = 5 * 60_000;

const setNow = (passed: number) => jest.setSystemTime(START + passed);

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['setTimeout', 'setImmediate', 'queueMicrotask', 'nextTick'] });
  setNow(0);
});
afterEach(() => jest.useRealTimers());

test('an entry counts for five minutes, and is gone from the device after that', async () => {
  await addEnteredDrawing('june', 'shoes', '');
  setNow(FIVE_MINUTES - 1);
  expect(await getEnteredDrawingStatus('june', { id: 'shoes' })).toBe(true);
  expect(await getEnteredDrawingStatus('june', { id: 'other' })).toBe(false);
  expect(await getEnteredDrawingStatus('june', { id: 'other', drawingEntry: {} })).toBe(true);
  setNow(FIVE_MINUTES);
  expect(await getEnteredDrawingStatus('june', { id: 'shoes' })).toBe(false);
  expect(await getStorageValue(KEY)).toBe('[]');
});

test("a customer's entries are theirs; while nobody is known, all count", async () => {
  await addEnteredDrawing('june', 'shoes', '');
  await addEnteredDrawing('', 'coat', '');
  expect(await getEnteredDrawings('june')).toMatchObject([{ drawingId: 'shoes' }]);
  expect(await getEnteredDrawings()).toHaveLength(2);
});

test('changes that overlap lose no entry', async () => {
  await addEnteredDrawing('june', 'shoes', '');
  await addEnteredDrawing('june', 'shoes', '');
  await Promise.all([
    removeEnteredDrawing('june', 'shoes'),
    addEnteredDrawing('june', 'coat', ''),
    removeEnteredDrawing('theo', 'coat'),
    addEnteredDrawing('theo', 'shoes', ''),
  ]);
  const entries = (await getEnteredDrawings()).map((record) => [record.voskCustomerId, record.drawingId]);
  expect(entries).toEqual([
    ['june', 'coat'],
    ['theo', 'shoes'],
  ]);
});

test.each(['{', '{}', '[{"drawingId":"shoes"}]'])('%s is no list of entries', async (text) => {
  await setStorageValue(KEY, text);
  expect(await getEnteredDrawings()).toEqual([]);
  await addEnteredDrawing('june', 'coat', '');
  expect(await getEnteredDrawings()).toHaveLength(1);
});

test('a drawing that ends now has ended', () => {
  expect(getDrawingType(toISOString(START))).toBe('ended');
  expect(getDrawingType(toISOString(START + 1))).toBe('ends');
});
