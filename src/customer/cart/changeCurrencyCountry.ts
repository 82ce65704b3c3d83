import { fetchAndSyncLocale } from '@/core/locale/getLocale';
import { logError } from '@/core/logging/console';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { setStorageValue } from '@/core/storage/storage';
import { setAnalyticsUserProperties } from '@/reports/analytics/userProperties';
import { updateTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { resetShopClients } from './resetShopClients';

/** Switches the shop's prices to another country. */
export async function changeCurrencyCountry(country: string): Promise<void> {
  await setStorageValue(AsyncStorageKeys.CurrencyCountry, country);
  const isApplied = async () => (await fetchAndSyncLocale()).currencyCountry === country;
  // A read that was already pending may have missed the change.
  if (!((await isApplied()) || (await isApplied()))) throw new Error('The device has not kept the country.');
  setAnalyticsUserProperties().catch(logError);
  await resetShopClients();
  updateTarvikUserAttributes({ Country: country, currencyCountry: country });
}
