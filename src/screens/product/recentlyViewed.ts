import { runExclusive } from '@framework/storage/runExclusive';
import { productsQuery } from '@/commerce/products/queries/productQuery';
import { isStringArray } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import { defineQuery, useDefinedQuery } from '@/state/query/defineQuery';
import { runMutation } from '@/state/query/useCustomMutation';

const KEY = AsyncStorageKeys.RecentlyViewedItems;
const LIMIT = 10;

/** A corrupted list counts as empty. */
const readIds = async (): Promise<string[]> =>
  parseJSON(await getStorageValue(KEY), isStringArray, { ignoreError: true }) ?? [];

const recentlyViewedQuery = defineQuery(() => ({
  key: ['local', 'recently-viewed'],
  fetch: async () => productsQuery(await readIds()).fetch(),
  access: 'everybody',
}));

/** Returns the products viewed on this device, latest first. */
export const useRecentlyViewedQuery = () => useDefinedQuery(recentlyViewedQuery());

export async function addRecentlyViewed(id: string): Promise<void> {
  await runMutation(['local', 'recently-viewed-add'], id, () =>
    runExclusive(KEY, async () => {
      const otherIds = (await readIds()).filter((viewedId) => viewedId !== id);
      await setStorageValue(KEY, [id, ...otherIds].slice(0, LIMIT));
    }),
  );
  await recentlyViewedQuery().invalidate();
}
