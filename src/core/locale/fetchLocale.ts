import { REGION } from '@/core/enums/regions';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { logError } from '@/core/logging/console';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValues, setStorageValues } from '@/core/storage/storage';
import { ensureSingleFlight } from '@/core/utilities/ensureSingleFlight';
import { findBestLanguage } from '@/i18n/i18n';
import { getLocaleCountry, getRegion } from './helpers';
import { buildLocale } from './locale';
import { type Language, regionSettings } from './regionSettings';

const { CurrencyCountry, GeolocationCountry, Region } = AsyncStorageKeys;

/** The outcome of the first read since the app's start. */
let firstRead: 'succeeded' | 'failed' | undefined;

/**
 * Returns the stored choices, or undefined if the first read failed. The phone's region then applies until the next
 * start, since the whole app must use the same shop.
 */
async function readStoredChoices() {
  if (firstRead === 'failed') return undefined;
  try {
    const stored = await getStorageValues(CurrencyCountry, GeolocationCountry, Region);
    firstRead = 'succeeded';
    return stored;
  } catch (error) {
    if (firstRead) throw error;
    firstRead = 'failed';
    logError(error);
    return undefined;
  }
}

/**
 * Returns the shopper's stored region and countries. Derives missing ones from the device's country, and stores them.
 */
async function resolveChoices() {
  const stored = await readStoredChoices();
  const geolocationCountry = getLocaleCountry();
  if (!stored) return { currencyCountry: geolocationCountry, geolocationCountry, region: getRegion() };
  // An empty string is a stored choice too: the country was unknown at the first start.
  const currencyCountry = stored[CurrencyCountry] ?? geolocationCountry;
  const region = stored[Region] ?? getRegion();
  const choices = {
    [CurrencyCountry]: currencyCountry,
    [GeolocationCountry]: geolocationCountry,
    [Region]: region,
  };
  // Only changed values are written, so as not to overwrite a newer choice of the shopper.
  const previous = new Map(Object.entries(stored));
  const changed = Object.entries(choices).filter(([key, value]) => previous.get(key) !== value);
  if (changed.length > 0) await setStorageValues(Object.fromEntries(changed));
  return { currencyCountry, geolocationCountry, region };
}

/** Returns the first of the device's languages that the app supports in a region. */
export const findLanguage = (region: REGION): Language =>
  findBestLanguage(regionSettings[region].languages) ?? 'en';

/** Builds the locale from the stored choices and the device's settings. */
export const fetchLocale = ensureSingleFlight(async () => {
  const { region: selectedRegion, ...countries } = await resolveChoices();
  // An unknown region gets the store for the rest of the world.
  const region = validate(selectedRegion, g.enum(REGION)) ?? REGION.WW;
  return buildLocale({ ...countries, region, language: findLanguage(region) });
});
