import { runExclusive } from '@framework/storage/runExclusive';
import { isStringArray } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { useCustomMutation } from '@/state/query/useCustomMutation';

const KEY = AsyncStorageKeys.RecentlyViewedItems;
const LIMIT = 10;

/** Returns the products viewed on this device, latest first. A corrupted list counts as empty. */
export const getRecentlyViewedIds = async (): Promise<string[]> =>
  parseJSON(await getStorageValue(KEY), isStringArray, { ignoreError: true }) ?? [];

const addRecentlyViewed = (id: string): Promise<string[]> =>
  runExclusive(KEY, async () => {
    const otherIds = (await getRecentlyViewedIds()).filter((viewedId) => viewedId !== id);
    const ids = [id, ...otherIds].slice(0, LIMIT);
    await setStorageValue(KEY, ids);
    return ids;
  });

export const useRecentlyViewedAddMutation = () =>
  useCustomMutation<string[], string>(['local', 'recently-viewed-add'], addRecentlyViewed, {
    onSuccess: () => invalidateQueries(['local', 'recently-viewed']),
  });
