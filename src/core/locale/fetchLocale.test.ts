import { getStorageValues, setStorageValues } from '@/core/storage/storage';
import { fetchLocale } from './fetchLocale';
import type { Locale } from './locale';

const setDeviceLanguages = (...languages: string[]) => Object.assign(navigator, { languages });
const readStored = () => getStorageValues('currencyCountry', 'geolocationCountry', 'region');
const createChoices = (currencyCountry: string, geolocationCountry: string, region: string) => ({
  currencyCountry,
  geolocationCountry,
  region,
});
const getTrueFlags = (locale: Locale) =>
  Object.entries(locale)
    .filter(([, value]) => value === true)
    .map(([name]) => name)
    .join(' ');

test.each([
  ['en-CA', 'CA', 'CA', 'isCARegion isCACountry'],
  ['fr-FR', 'FR', 'EU', 'isEURegion isEUCountry'],
  ['en-GB', 'GB', 'GB', 'isUKRegion isEUCountry isUKCountry'],
  ['en-IE', 'IE', 'US', 'isWWRegion'],
  ['en-US', 'US', 'US', 'isWWRegion isWWCountry'],
  ['ja-JP', 'JP', 'JP', 'isJALanguage isJPRegion isWWRegion isJPCountry'],
  ['en-JP', 'JP', 'JP', 'isJPRegion isWWRegion isJPCountry'],
  ['ja-US', 'US', 'US', 'isWWRegion isWWCountry'],
  ['en', 'US', 'US', 'isWWRegion isWWCountry'],
  ['ja', 'JP', 'JP', 'isJALanguage isJPRegion isWWRegion isJPCountry'],
  ['en-XX', '', 'US', 'isWWRegion'],
  ['en-JP ja-JP', 'JP', 'JP', 'isJPRegion isWWRegion isJPCountry'],
  // The app has no translations for the first language, and Japanese comes before English.
  ['zh-JP ja-JP en-US', 'JP', 'JP', 'isJALanguage isJPRegion isWWRegion isJPCountry'],
])('the first start on a device with the languages "%s"', async (languages, country, region, flags) => {
  setDeviceLanguages(...languages.split(' '));
  const locale = await fetchLocale();
  expect(locale).toMatchObject({ region, currencyCountry: country, geolocationCountry: country });
  expect(getTrueFlags(locale)).toBe(flags);
  expect(locale.language).toBe(locale.isJALanguage ? 'ja' : 'en');
  expect(await readStored()).toEqual(createChoices(country, country, region));
});

test.each([
  [
    "the region stays when the device's country changes",
    createChoices('US', 'DE', 'EU'),
    createChoices('US', 'AT', 'EU'),
  ],
  ['an unknown country stays unknown', createChoices('', '', 'US'), createChoices('', 'AT', 'US')],
  [
    'a missing device country is read again',
    { currencyCountry: 'CA', region: 'GB' },
    createChoices('CA', 'AT', 'GB'),
  ],
])('%s', async (_rule, stored, expected) => {
  setDeviceLanguages('de-AT');
  await setStorageValues(stored);
  expect(await fetchLocale()).toMatchObject(expected);
  expect(await readStored()).toEqual(expected);
});

test('stored choices are not written again, even if the region does not exist', async () => {
  setDeviceLanguages('de-AT');
  await setStorageValues(createChoices('JP', 'AT', 'XX'));
  const { getItem } = localStorage;
  const setItem = jest.fn();
  const storage = jest.replaceProperty(globalThis, 'localStorage', { ...localStorage, getItem, setItem });
  const locale = await fetchLocale();
  storage.restore();
  expect(setItem).not.toHaveBeenCalled();
  expect(locale).toMatchObject({ region: 'US', currencyCountry: 'JP' });
  expect(getTrueFlags(locale)).toBe('isWWRegion isJPCountry');
});

test("if the storage can't be read at the start, the device's region applies until the next start", async () => {
  setDeviceLanguages('de-AT');
  await setStorageValues(createChoices('JP', 'AT', 'JP'));
  jest.spyOn(console, 'error').mockImplementation();
  jest.resetModules();
  const { fetchLocale: start }: typeof import('./fetchLocale') = await import('./fetchLocale');
  const getItem = () => {
    throw new Error('Refused');
  };
  const storage = jest.replaceProperty(globalThis, 'localStorage', { ...localStorage, getItem });
  expect(await start()).toMatchObject({ region: 'EU', currencyCountry: 'AT' });
  storage.restore();
  expect(await start()).toMatchObject({ region: 'EU', currencyCountry: 'AT' });
  expect(await readStored()).toEqual(createChoices('JP', 'AT', 'JP'));
});
