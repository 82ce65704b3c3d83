import { runHook } from '@tests/harness/runHook';
import { REGION } from '@/core/enums/regions';
import { buildLocale } from '@/core/locale/buildLocale';
import { setStoreFlag } from '@/core/store/flags';
import { store } from '@/state/store';
import { useChosenFilters } from './useChosenFilters';

const payIn = (currencyCountry: string) =>
  setStoreFlag(
    store.dispatch,
    'locale',
    buildLocale({ currencyCountry, geolocationCountry: 'US', language: 'en', region: REGION.WW }),
  );

test('a price filter ends with its currency, and the other filters stay', async () => {
  payIn('US');
  const page = runHook(useChosenFilters);
  const others = { 'filter.p.vendor': ['{"productVendor":"Corla"}'] };
  const all = { ...others, 'filter.v.price': ['{"price":{"max":100.00}}'] };
  (await page.until(Boolean)).updateRefinements(all);
  await page.until(({ chosen }) => chosen);
  expect(page.getCurrent().chosen).toEqual(all);
  payIn('KR');
  await page.until(({ chosen }) => !chosen?.['filter.v.price']);
  expect(page.getCurrent().chosen).toEqual(others);
  page.close();
});
