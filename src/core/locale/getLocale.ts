import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { getConnectedStore } from '@/core/store/connectedStore';
import { setStoreFlag } from '@/core/store/flags';
import { ensureSingleFlight } from '@/core/utilities/ensureSingleFlight';
import { withTimeout } from '@/core/utilities/timing';
import { loadTranslations, updateTranslations } from '@/i18n/i18n';
import { fetchLocale, findLanguage } from './fetchLocale';
import type { Locale } from './locale';

const TRANSLATIONS_TIMEOUT_MS = 2 * ONE_SECOND_IN_MS;

/** Returns the locale for synchronous code, or undefined until the first one is built. */
export const getCachedLocale = (): Locale | undefined => getConnectedStore()?.getState().flags.locale;

/**
 * Loads the locale's translations, but only waits briefly: the app then starts in English, and late translations appear
 * from the next screen on.
 */
async function waitForTranslations(locale: Locale): Promise<void> {
  const loading = loadTranslations(locale);
  try {
    await withTimeout(loading, TRANSLATIONS_TIMEOUT_MS, 'The texts take too long.');
  } catch (error) {
    logError(error);
    loading.then(() => updateTranslations(locale));
  }
}

/** Builds the locale again, and updates the app's state and translations. */
export const fetchAndSyncLocale = ensureSingleFlight(async () => {
  const locale = await fetchLocale();
  // Translations load before the store is updated, so that screens render once, in the right language.
  await waitForTranslations(locale);
  setStoreFlag('locale', locale);
  updateTranslations(locale);
  return locale;
});

/** Updates the locale if the device's language has changed while the app was open. */
export async function syncLocaleLanguage(): Promise<void> {
  const locale = getCachedLocale();
  if (locale && findLanguage(locale.region) !== locale.language) await fetchAndSyncLocale();
}

export const getLocale = async (): Promise<Locale> => getCachedLocale() ?? fetchAndSyncLocale();
