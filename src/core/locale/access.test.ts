import { combineReducers, createStore } from 'redux';
import { getFlagActionType, initialFlags, type StoreFlags } from '@/core/store/flags';
import { keyValueReducer, mapReducersArray } from '@/core/store/reducers';
import { i18n, keys } from '@/i18n/i18n';
import { fetchAndSyncLocale, getCachedLocale, getLocale, injectStoreToGetLocale } from './access';

const flags = mapReducersArray<StoreFlags>([keyValueReducer(getFlagActionType('locale'))], initialFlags);
const store = createStore(combineReducers({ flags }));
const hearChange = jest.fn();
store.subscribe(hearChange);

test('without a store the locale is built again at every call', async () => {
  expect(await getLocale()).not.toBe(await getLocale());
  expect(getCachedLocale()).toBeUndefined();
});

test('the first callers share one locale, which is then cached', async () => {
  injectStoreToGetLocale(store);
  const [first, second] = await Promise.all([getLocale(), getLocale()]);
  expect(second).toBe(first);
  expect(await getLocale()).toBe(first);
  expect(getCachedLocale()).toBe(first);
  expect(hearChange).toHaveBeenCalledTimes(1);
});

test('a failing storage does not change the locale', async () => {
  const before = getCachedLocale();
  const getItem = () => {
    throw new Error('Refused');
  };
  const device = jest.replaceProperty(globalThis, 'localStorage', { ...localStorage, getItem });
  await expect(fetchAndSyncLocale()).rejects.toThrow('Refused');
  device.restore();
  expect(getCachedLocale()).toBe(before);
});

test("texts are Japanese as soon as the locale is Japan's", async () => {
  Object.assign(navigator, { languages: ['ja-JP'] });
  expect(await fetchAndSyncLocale()).toMatchObject({ isJALanguage: true });
  expect(i18n.string(keys.errors.retry)).toBe('再試行');
});
