import { createStore } from 'redux';
import { connectStore } from '@/core/store/connectedStore';
import { type FlagAction, initialFlags } from '@/core/store/flags';
import { i18n, keys } from '@/i18n/i18n';
import { fetchAndSyncLocale, getCachedLocale, getLocale } from './getLocale';

const reduce = (state = { flags: initialFlags }, { changes }: FlagAction) => ({
  flags: { ...state.flags, ...changes },
});
const store = createStore(reduce);
const onChange = jest.fn();
store.subscribe(onChange);

test('without a store, the locale is not cached', async () => {
  expect(await getLocale()).not.toBe(await getLocale());
  expect(getCachedLocale()).toBeUndefined();
});

test('the first callers share one locale, which is then cached', async () => {
  connectStore(store);
  const [first, second] = await Promise.all([getLocale(), getLocale()]);
  expect(second).toBe(first);
  expect(await getLocale()).toBe(first);
  expect(getCachedLocale()).toBe(first);
  expect(onChange).toHaveBeenCalledTimes(1);
});

test('the locale stays the same if the storage fails', async () => {
  const before = getCachedLocale();
  const getItem = () => {
    throw new Error('Refused');
  };
  const storage = jest.replaceProperty(globalThis, 'localStorage', { ...localStorage, getItem });
  await expect(fetchAndSyncLocale()).rejects.toThrow('Refused');
  storage.restore();
  expect(getCachedLocale()).toBe(before);
});

test('translations are Japanese as soon as the locale is', async () => {
  Object.assign(navigator, { languages: ['ja-JP'] });
  expect(await fetchAndSyncLocale()).toMatchObject({ isJALanguage: true });
  expect(i18n.string(keys.errors.retry)).toBe('再試行');
});
