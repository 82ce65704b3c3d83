import { runExclusive } from '@framework/storage/runExclusive';
import { encodeId } from '@framework/storefront-api/ids';
import { multiSet } from '@platform/storage/storage';
import type { REGION } from '@/core/enums/regions';
import { g, isStringArray } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { getLocale } from '@/core/locale/getLocale';
import { logError } from '@/core/logging/console';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue } from '@/core/storage/storage';

/** The form in which earlier versions stored lists. */
const isRecordList = g.array(g.object({ id: g.string() }));

const matchesId = (id: string) => {
  const encodedId = encodeId(id);
  return (other: string) => encodeId(other) === encodedId;
};

/** Rejects if the device is full. `setStorageValue` would keep the list in memory, and the heart would seem saved. */
const writeList = (key: string, ids: readonly string[]) => multiSet([[key, JSON.stringify(ids)]]);

async function parseItems(text: string, key: string): Promise<string[]> {
  const ids = parseJSON(text, isStringArray, { ignoreError: true });
  if (ids) return ids;
  const records = parseJSON(text, isRecordList, { ignoreError: true }) ?? [];
  const converted = records.map(({ id }) => id);
  await writeList(key, converted).catch(logError);
  return converted;
}

async function readList(key: string): Promise<string[]> {
  const text = await getStorageValue(key);
  return text ? parseItems(text, key) : [];
}

/** Japan shares its list with the rest of the world. */
const SHARED_KEY = AsyncStorageKeys.Wishlist;

const storageKeys: Record<REGION, string> = {
  CA: AsyncStorageKeys.WishlistCA,
  EU: AsyncStorageKeys.WishlistEU,
  GB: AsyncStorageKeys.WishlistGB,
  JP: SHARED_KEY,
  US: SHARED_KEY,
};

const getStorageKey = async (): Promise<string> => storageKeys[(await getLocale()).region];

/** The wishlists of signed-out shoppers on the device, one for each region. Stored ids may be encoded or not. */
export const guestWishlistStorage = {
  async getProducts(): Promise<string[]> {
    const key = await getStorageKey();
    return runExclusive(key, () => readList(key));
  },

  /** Edits the list, and returns whether it has changed. Rejects if the device can't store it. */
  async change(edit: (ids: string[]) => string[]): Promise<boolean> {
    const key = await getStorageKey();
    return runExclusive(key, async () => {
      const ids = await readList(key);
      const edited = edit(ids);
      const hasChanged = edited.join() !== ids.join();
      if (hasChanged) await writeList(key, edited);
      return hasChanged;
    });
  },

  /** Returns false if the product was already on the list. */
  addProduct(id: string): Promise<boolean> {
    return this.change((ids) => (ids.some(matchesId(id)) ? ids : [...ids, encodeId(id)]));
  },

  /** Returns false if the product was not on the list. */
  removeProduct(id: string): Promise<boolean> {
    const isRemoved = matchesId(id);
    return this.change((ids) => ids.filter((other) => !isRemoved(other)));
  },

  /** Removes the ids of `loadedIds` that are not in `foundIds`. Products that were added since then stay. */
  async removeMissing(loadedIds: readonly string[], foundIds: readonly string[]): Promise<void> {
    // Two shops with different products share this list.
    if ((await getStorageKey()) === SHARED_KEY) return;
    const foundById = new Map(foundIds.map((id) => [encodeId(id), id]));
    const loaded = new Set(loadedIds.map((id) => encodeId(id)));
    await this.change((ids) =>
      ids.flatMap((id) => foundById.get(encodeId(id)) ?? (loaded.has(encodeId(id)) ? [] : id)),
    );
  },
};
