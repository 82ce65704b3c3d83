import { REGION } from '@/core/enums/regions';
import { buildLocale } from '@/core/locale/locale';
import { connectStore } from '@/core/store/connectedStore';
import { initialFlags } from '@/core/store/flags';
import { countriesArray, stateArray } from './pickLists';

const list = (countryCode: string) => stateArray(countryCode).map(({ label }) => label);

test('countries and states are sorted by their names', () => {
  expect(countriesArray.slice(0, 3)).toEqual([
    { label: 'Afghanistan', value: 'AF' },
    { label: 'Aland Islands', value: 'AX' },
    { label: 'Albania', value: 'AL' },
  ]);
  expect(stateArray('US')).toHaveLength(51);
  expect(stateArray('US')[0]).toEqual({ label: 'Alabama', value: 'AL' });
  expect(list('JP').slice(0, 2)).toEqual(['Aichi', 'Akita']);
  expect([list('MC'), list('')]).toEqual([[], []]);
});

test('in Japanese, the prefectures are listed from north to south', () => {
  const locale = buildLocale({
    currencyCountry: 'JP',
    geolocationCountry: 'JP',
    language: 'ja',
    region: REGION.JP,
  });
  connectStore({ dispatch: jest.fn(), getState: () => ({ flags: { ...initialFlags, locale } }) });
  const prefectures = list('JP');
  expect([prefectures[0], prefectures[12], prefectures.at(-1)]).toEqual(['北海道', '東京都', '沖縄県']);
});
