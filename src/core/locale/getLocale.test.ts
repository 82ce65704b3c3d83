import { combineReducers, createStore } from 'redux';
import type { Action } from '@/core/store/actionTypes';
import { initialFlags } from '@/core/store/flags';
import { i18n, keys } from '@/i18n/i18n';
import { fetchAndSyncLocale, getCachedLocale, getLocale, injectStoreToGetLocale } from './getLocale';

const flags = (state = initialFlags, { key, value }: Action) => (key ? { ...state, [key]: value } : state);
const store = createStore(combineReducers({ flags }));
const onChange = jest.fn();
store.subscribe(onChange);

test('without a store, the locale is not cached', async () => {
  expect(await getLocale()).not.toBe(await getLocale());
  expect(getCachedLocale()).toBeUndefined();
});

test('the first callers share one locale, which is then cached', async () => {
  injectStoreToGetLocale(store);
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
