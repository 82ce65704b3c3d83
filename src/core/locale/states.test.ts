import { shopifyCountryNames } from '@/core/countries/provinces';
import { connectStore } from '@/core/store/connectedStore';
import { initialFlags } from '@/core/store/flags';
import { fetchLocale } from './fetchLocale';
import { getStateCodeFromCountryCode, getStateNamesFromCountryCode } from './states';

test('countries have names and states', () => {
  expect(shopifyCountryNames).toMatchObject({ CA: 'Canada', JP: 'Japan' });
  const provinces = getStateNamesFromCountryCode('CA');
  expect(Object.keys(provinces)).toHaveLength(13);
  expect(provinces).toMatchObject({ AB: 'Alberta', YT: 'Yukon' });
  expect(getStateNamesFromCountryCode('US')).toMatchObject({ NY: 'New York' });
  for (const code of ['AF', 'XX', '', undefined]) expect(getStateNamesFromCountryCode(code)).toEqual({});
});

test('Japanese prefectures have Japanese names only if the language is Japanese', async () => {
  expect(getStateNamesFromCountryCode('JP')['JP-13']).toBe('Tōkyō');
  Object.assign(navigator, { languages: ['ja-JP'] });
  const locale = await fetchLocale();
  connectStore({ dispatch: jest.fn(), getState: () => ({ flags: { ...initialFlags, locale } }) });
  expect(getStateNamesFromCountryCode('JP')['JP-13']).toBe('東京都');
  expect(getStateCodeFromCountryCode('JP', '東京都')).toBe('JP-13');
});

test.each([
  ['CA', 'QC', 'QC'],
  ['CA', ' quebec ', 'QC'],
  ['CA', 'Québec', 'QC'],
  ['CA', 'qc', undefined],
  ['CA', '', undefined],
  ['XX', 'QC', undefined],
  ['US', 'new york', 'NY'],
  ['CN', '北京', 'BJ'],
])('in %s "%s" is %s', (country, state, code) => {
  expect(getStateCodeFromCountryCode(country, state)).toBe(code);
});
