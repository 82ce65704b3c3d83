import { getLocale } from '@/core/locale/getLocale';
import { getLocaleCountry } from '@/core/locale/helpers';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { loadSearchHistory } from '@/core/storage/searchHistory';
import { deleteStorageValues } from '@/core/storage/storage';
import { removeQueries } from '@/state/query/removeQueries';

/** Resets the shop's prices to the phone's own country. The code for that loads only if another one was selected. */
export async function resetCurrency(): Promise<void> {
  const country = getLocaleCountry();
  if ((await getLocale()).currencyCountry === country) return;
  const { changeCurrencyCountry } = await import('@/customer/cart/changeCurrencyCountry');
  await changeCurrencyCountry(country);
}

/**
 * Removes the customer's browsing and search history, last location, currency, card design, and the e-mail address that
 * the login page would fill in.
 */
export async function clearBrowsingData(): Promise<void> {
  await deleteStorageValues(
    AsyncStorageKeys.Latitude,
    AsyncStorageKeys.Longitude,
    AsyncStorageKeys.LoyaltyCardSelection,
    AsyncStorageKeys.RecentlyViewedItems,
    AsyncStorageKeys.SearchHistory,
    AsyncStorageKeys.UserEmail,
    AsyncStorageKeys.WonDrawings,
  );
  // Updates the search fields.
  await loadSearchHistory();
  await removeQueries(['local']);
  await resetCurrency();
}
