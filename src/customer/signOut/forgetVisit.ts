import { AsyncStorageKeys } from '@/core/storage/keys';
import { clearSearchHistory } from '@/core/storage/searchHistory';
import { deleteStorageValues } from '@/core/storage/storage';
import { removeQueries } from '@/state/query/removeQueries';

/**
 * Removes what the customer has looked at, where they were last, and the e-mail address that the login page would fill in.
 */
export async function forgetVisit(): Promise<void> {
  const { Latitude, Longitude, RecentlyViewedItems, UserEmail, WonDrawings } = AsyncStorageKeys;
  await deleteStorageValues(Latitude, Longitude, RecentlyViewedItems, UserEmail, WonDrawings);
  await clearSearchHistory();
  await removeQueries(['local']);
}
