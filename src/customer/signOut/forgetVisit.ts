import { AsyncStorageKeys } from '@/core/storage/keys';
import { loadSearchHistory } from '@/core/storage/searchHistory';
import { deleteStorageValues } from '@/core/storage/storage';
import { removeQueries } from '@/state/query/removeQueries';

/**
 * Removes what the customer has looked at, where they were last, the design of their card, and the e-mail address that the
 * login page would fill in.
 */
export async function forgetVisit(): Promise<void> {
  await deleteStorageValues(
    AsyncStorageKeys.Latitude,
    AsyncStorageKeys.Longitude,
    AsyncStorageKeys.LoyaltyCardSelection,
    AsyncStorageKeys.RecentlyViewedItems,
    AsyncStorageKeys.SearchHistory,
    AsyncStorageKeys.UserEmail,
    AsyncStorageKeys.WonDrawings,
  );
  // The search fields then show that it is gone.
  await loadSearchHistory();
  await removeQueries(['local']);
}
