import { runExclusive } from '@framework/storage/runExclusive';
import { encodeId } from '@framework/storefront-api/ids';
import { multiSet } from '@platform/storage/storage';
import type { REGION } from '@/core/enums/regions';
import { g, isStringArray } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { getLocale } from '@/core/locale/getLocale';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';

/** The form in which earlier versions stored lists. */
const isRecordList = g.array(g.object({ id: g.string() }));

const matchesId = (id: string) => {
  const encodedId = encodeId(id);
  return (other: string) => encodeId(other) === encodedId;
};

async function parseItems(text: string, key: string): Promise<string[]> {
  const ids = parseJSON(text, isStringArray, { ignoreError: true });
  if (ids) return ids;
  const records = parseJSON(text, isRecordList, { ignoreError: true }) ?? [];
  const converted = records.map(({ id }) => id);
  await setStorageValue(key, converted);
  return converted;
}

async function readList(key: string): Promise<string[]> {
  const text = await getStorageValue(key);
  return text ? parseItems(text, key) : [];
}

/** The wishlists of signed-out shoppers on the device, one for each region. Stored ids may be encoded or not. */
export const WishlistKeyStore = {
  storageKey: AsyncStorageKeys.Wishlist,
  caStorageKey: AsyncStorageKeys.WishlistCA,
  euStorageKey: AsyncStorageKeys.WishlistEU,
  ukStorageKey: AsyncStorageKeys.WishlistGB,

  async getWishlistStorageKey(): Promise<string> {
    const { region } = await getLocale();
    const keys: Record<REGION, string> = {
      CA: this.caStorageKey,
      EU: this.euStorageKey,
      GB: this.ukStorageKey,
      JP: this.storageKey,
      US: this.storageKey,
    };
    return keys[region];
  },

  async getProducts(): Promise<string[]> {
    const key = await this.getWishlistStorageKey();
    return runExclusive(key, () => readList(key));
  },

  async setProducts(ids: readonly string[]): Promise<void> {
    const key = await this.getWishlistStorageKey();
    return runExclusive(key, () => setStorageValue(key, ids));
  },

  /** Edits the list, and returns whether it has changed. Rejects if the device can't store it. */
  async change(edit: (ids: string[]) => string[]): Promise<boolean> {
    const key = await this.getWishlistStorageKey();
    return runExclusive(key, async () => {
      const ids = await readList(key);
      const edited = edit(ids);
      const hasChanged = edited.join() !== ids.join();
      if (hasChanged) await multiSet([[key, JSON.stringify(edited)]]);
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
    // Japan shares its list with the rest of the world, whose shop has other products, so nothing is removed there.
    if ((await this.getWishlistStorageKey()) === this.storageKey) return;
    const foundById = new Map(foundIds.map((id) => [encodeId(id), id]));
    const loaded = new Set(loadedIds.map((id) => encodeId(id)));
    await this.change((ids) =>
      ids.flatMap((id) => foundById.get(encodeId(id)) ?? (loaded.has(encodeId(id)) ? [] : id)),
    );
  },
};
