import { ONE_DAY_IN_MS } from '@/core/constants';
import { toISOString } from '@/core/dates/operations';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue, setStorageValue } from '@/core/storage/storage';

const KEY = `${AsyncStorageKeys.EnteredDrawings}-US`;
const START = Date.UTC(2030, 0, 1);
const END = START + 1000;
const endAt = toISOString(END);
const cart = { id: 'cart', checkoutUrl: 'https://drawings.test/cart' };
const entryKey = { voskCustomerId: 'june', drawingId: 'shoes' };

/** Starts the app again with the data on the device. */
async function openApp() {
  jest.resetModules();
  const enteredDrawings = await import('./enteredDrawings');
  const list = async (customerId?: string) =>
    (await enteredDrawings.getEnteredDrawings(customerId)).map(({ drawingId }) => drawingId);
  return { ...enteredDrawings, list };
}

beforeEach(async () => {
  await deleteStorageValue(KEY);
  jest.useFakeTimers({ doNotFake: ['setTimeout', 'setImmediate', 'queueMicrotask', 'nextTick'], now: START });
});
afterEach(() => jest.useRealTimers());

test('an entry is remembered after a restart of the app', async () => {
  await (await openApp()).addEnteredDrawing('june', 'shoes');
  const { getEnteredDrawingStatus } = await openApp();
  expect(await getEnteredDrawingStatus('june', { id: 'shoes' })).toBe(true);
  expect(await getEnteredDrawingStatus('june', { id: 'other' })).toBe(false);
  expect(await getEnteredDrawingStatus('june', { id: 'other', drawingEntry: {} })).toBe(true);
});

test('an entry that was paid for just before its drawing ended still counts after the end', async () => {
  const { saveEntryCart, markEntryPaid, list } = await openApp();
  await saveEntryCart(entryKey, cart, endAt);
  jest.setSystemTime(END - 1);
  await markEntryPaid(entryKey);
  jest.setSystemTime(END);
  expect(await list('june')).toEqual(['shoes']);
});

test('a cart remains after the end of its drawing, which may be extended, but no longer counts if it is paid for', async () => {
  const { getEntryCart, getUnconfirmedEntries, saveEntryCart, markEntryPaid, list } = await openApp();
  await saveEntryCart(entryKey, cart, endAt);
  expect(await getUnconfirmedEntries()).toEqual([{ cartId: cart.id, region: 'US' }]);
  jest.setSystemTime(END);
  await markEntryPaid(entryKey);
  expect([await list('june'), await getUnconfirmedEntries(), await getEntryCart(entryKey)]).toEqual([
    [],
    [],
    cart,
  ]);
  jest.setSystemTime(END + ONE_DAY_IN_MS);
  expect(await getEntryCart(entryKey)).toBeUndefined();
});

test('an entry that the back-end doesn’t list within a day expires, so that the member can enter again', async () => {
  const { addEnteredDrawing, saveEntryCart, markEntryPaid, list } = await openApp();
  const later = toISOString(START + 7 * ONE_DAY_IN_MS);
  await addEnteredDrawing('june', 'coat');
  await saveEntryCart(entryKey, cart, later);
  await markEntryPaid(entryKey);
  jest.setSystemTime(START + ONE_DAY_IN_MS - 1);
  expect(await list('june')).toEqual(['coat', 'shoes']);
  jest.setSystemTime(START + ONE_DAY_IN_MS);
  expect(await list('june')).toEqual([]);
});

test('an entry belongs only to the member who made it', async () => {
  const { addEnteredDrawing, list } = await openApp();
  await addEnteredDrawing('june', 'shoes');
  expect(await list('theo')).toEqual([]);
  expect(await list(undefined)).toEqual([]);
});

test('a cart counts as an entry only when it is paid for, and cannot be paid for again', async () => {
  const { getEntryCart, saveEntryCart, list } = await openApp();
  await saveEntryCart(entryKey, cart, endAt);
  expect([await list('june'), await getEntryCart(entryKey)]).toEqual([[], cart]);
  const reopened = await openApp();
  await reopened.markEntryPaid(entryKey);
  expect([await reopened.list('june'), await reopened.getEntryCart(entryKey)]).toEqual([
    ['shoes'],
    undefined,
  ]);
});

test('an entry counts even if the member was signed out during the payment', async () => {
  const { removeUnpaidEntryCarts, saveEntryCart, markEntryPaid, list } = await openApp();
  await saveEntryCart(entryKey, cart, endAt);
  await removeUnpaidEntryCarts();
  await markEntryPaid(entryKey);
  expect(await list('june')).toEqual(['shoes']);
});

test('only the paid entries stay on the device after a sign-out, in every region', async () => {
  const americanApp = await openApp();
  const enter = async (region: string) => {
    await setStorageValue(AsyncStorageKeys.Region, region);
    return openApp();
  };
  await americanApp.saveEntryCart(entryKey, cart, endAt);
  const japaneseApp = await enter('JP');
  await japaneseApp.addEnteredDrawing('june', 'coat');
  await japaneseApp.saveEntryCart(entryKey, cart, endAt);
  await japaneseApp.removeUnpaidEntryCarts();
  expect(await japaneseApp.list('june')).toEqual(['coat']);
  expect(await (await enter('US')).getEntryCart(entryKey)).toBeUndefined();
});

test('overlapping changes lose no entry', async () => {
  const { addEnteredDrawing, list, removeEnteredDrawing } = await openApp();
  await addEnteredDrawing('june', 'shoes');
  await Promise.all([
    removeEnteredDrawing('june', 'shoes'),
    addEnteredDrawing('june', 'coat'),
    removeEnteredDrawing('theo', 'coat'),
    addEnteredDrawing('theo', 'shoes'),
  ]);
  expect([await list('june'), await list('theo')]).toEqual([['coat'], ['shoes']]);
});

test('an entry from another tab counts in this one, and is preserved by its changes', async () => {
  const [one, other] = [await openApp(), await openApp()];
  expect(await one.list('june')).toEqual([]);
  await other.addEnteredDrawing('june', 'shoes');
  expect(await one.list('june')).toEqual(['shoes']);
  await one.addEnteredDrawing('june', 'coat');
  expect(await other.list('june')).toEqual(['shoes', 'coat']);
});

test.each(['{', '{}', '[{"drawingId":"shoes"}]'])('ignores the invalid stored value %s', async (text) => {
  await setStorageValue(KEY, text);
  const { addEnteredDrawing, list } = await openApp();
  expect(await list('june')).toEqual([]);
  await addEnteredDrawing('june', 'coat');
  expect(await list('june')).toEqual(['coat']);
});
