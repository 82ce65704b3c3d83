import { REGION } from '@/core/enums/regions';
import { enumGuard } from '@/core/guards/flat';
import { validate } from '@/core/guards/validate';
import { ensureSingleFlight } from '@/core/singleFlight/ensureSingleFlight';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValues, setStorageValues } from '@/core/storage/storage';
import { findBestLanguage } from '@/i18n/i18n';
import { buildLocale } from './buildLocale';
import { getLocaleCountry, getRegion } from './helpers';

const { CurrencyCountry, GeolocationCountry, Region } = AsyncStorageKeys;

/** What the shopper chose, or else what the device's country suggests, which then becomes the choice. */
async function settleChoices() {
  const stored = await getStorageValues(CurrencyCountry, GeolocationCountry, Region);
  const geolocationCountry = getLocaleCountry();
  // An empty text is a choice too: no country was known at the first start.
  const currencyCountry = stored[CurrencyCountry] ?? geolocationCountry;
  const region = stored[Region] ?? getRegion();
  const choices = {
    [CurrencyCountry]: currencyCountry,
    [GeolocationCountry]: geolocationCountry,
    [Region]: region,
  };
  // Only what differs is written, so a choice the shopper makes meanwhile stays.
  const held = new Map(Object.entries(stored));
  const changed = Object.entries(choices).filter(([key, value]) => held.get(key) !== value);
  if (changed.length > 0) await setStorageValues(Object.fromEntries(changed));
  return { currencyCountry, geolocationCountry, region };
}

/** Builds the locale from what is stored and from the device's settings. */
export const fetchLocale = ensureSingleFlight(async () => {
  const { region, ...countries } = await settleChoices();
  return buildLocale({
    ...countries,
    region: validate(region, enumGuard(REGION)),
    language: findBestLanguage(['en', 'ja']),
  });
});
