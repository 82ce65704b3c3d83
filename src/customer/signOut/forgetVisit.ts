import { AsyncStorageKeys } from '@/core/storage/keys';
import { clearSearchHistory } from '@/core/storage/searchHistory';
import { deleteStorageValues } from '@/core/storage/storage';
import { removeQueries } from '@/state/query/removeQueries';

/** Removes what the customer has looked at, and the e-mail address that the login page would fill in. */
export async function forgetVisit(): Promise<void> {
  const { RecentlyViewedItems, UserEmail, WonDrawings } = AsyncStorageKeys;
  await deleteStorageValues(RecentlyViewedItems, UserEmail, WonDrawings);
  await clearSearchHistory();
  await removeQueries(['local']);
}
