import { getStorageValues, setStorageValues } from '@/core/storage/storage';
import { fetchLocale } from './fetchLocale';
import type { Locale } from './locale';

const setDevice = (...languages: string[]) => Object.assign(navigator, { languages });
const readStored = () => getStorageValues('currencyCountry', 'geolocationCountry', 'region');
const createStored = (currencyCountry: string, geolocationCountry: string, region: string) => ({
  currencyCountry,
  geolocationCountry,
  region,
});
const getFlags = (locale: Locale) =>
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
  // The app has no texts in the first language, and Japanese comes before English.
  ['zh-JP ja-JP en-US', 'JP', 'JP', 'isJALanguage isJPRegion isWWRegion isJPCountry'],
])('a first start on a device set to %s', async (languages, country, region, flags) => {
  setDevice(...languages.split(' '));
  const locale = await fetchLocale();
  expect(locale).toMatchObject({ region, currencyCountry: country, geolocationCountry: country });
  expect(getFlags(locale)).toBe(flags);
  expect(locale.language).toBe(locale.isJALanguage ? 'ja' : 'en');
  expect(await readStored()).toEqual(createStored(country, country, region));
});

test.each([
  ['a moved device keeps the choices', createStored('US', 'DE', 'EU'), createStored('US', 'AT', 'EU')],
  ['an unknown country stays unknown', createStored('', '', 'US'), createStored('', 'AT', 'US')],
  [
    'a region change forgets the device',
    { currencyCountry: 'CA', region: 'GB' },
    createStored('CA', 'AT', 'GB'),
  ],
])('%s', async (_rule, stored, settled) => {
  setDevice('de-AT');
  await setStorageValues(stored);
  expect(await fetchLocale()).toMatchObject(settled);
  expect(await readStored()).toEqual(settled);
});

test('stored choices are not written again, even if the region does not exist', async () => {
  setDevice('de-AT');
  await setStorageValues(createStored('JP', 'AT', 'XX'));
  const { getItem } = localStorage;
  const setItem = jest.fn();
  const device = jest.replaceProperty(globalThis, 'localStorage', { ...localStorage, getItem, setItem });
  const locale = await fetchLocale();
  device.restore();
  expect(setItem).not.toHaveBeenCalled();
  expect(locale).toMatchObject({ region: 'US', currencyCountry: 'JP' });
  expect(getFlags(locale)).toBe('isWWRegion isJPCountry');
  expect(locale.regionSelector({ CA: 1, US: 2 })).toBe(2);
});

test('a regional table without an entry for the region returns nothing', async () => {
  setDevice('ja-JP');
  const { regionSelector } = await fetchLocale();
  expect(regionSelector({ CA: 'a', EU: 'b', GB: 'c', JP: 'd', US: 'e' })).toBe('d');
  expect(regionSelector({ US: 'e' })).toBeUndefined();
});

test('a device whose storage fails at the start has its own region until the next start, and nothing is written', async () => {
  setDevice('de-AT');
  await setStorageValues(createStored('JP', 'AT', 'JP'));
  jest.spyOn(console, 'error').mockImplementation();
  jest.resetModules();
  const { fetchLocale: start }: typeof import('./fetchLocale') = await import('./fetchLocale');
  const getItem = () => {
    throw new Error('Refused');
  };
  const device = jest.replaceProperty(globalThis, 'localStorage', { ...localStorage, getItem });
  expect(await start()).toMatchObject({ region: 'EU', currencyCountry: 'AT' });
  device.restore();
  expect(await start()).toMatchObject({ region: 'EU', currencyCountry: 'AT' });
  expect(await readStored()).toEqual(createStored('JP', 'AT', 'JP'));
});
