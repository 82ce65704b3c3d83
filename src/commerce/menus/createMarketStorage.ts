import { getRequestContext } from '@/commerce/storefront/requestContext';
import { g, type Predicate } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { getLocale } from '@/core/locale/getLocale';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';

/** Each shop has its own menus, and each language its own titles. */
async function getMarket(): Promise<string> {
  const { region } = await getLocale();
  const { country, language } = await getRequestContext();
  return `${region} ${country} ${language}`;
}

/** Creates device storage for a list from the shop, so that the next visit can show it at once. */
export function createMarketStorage<T>(storageKey: string, isEntry: Predicate<T>) {
  const isStored = g.object({ market: g.string(), entries: g.array(isEntry) });
  return {
    async save(entries: readonly T[]): Promise<void> {
      await setStorageValue(storageKey, { market: await getMarket(), entries });
    },
    async read(): Promise<T[] | undefined> {
      const stored = parseJSON(await getStorageValue(storageKey), isStored, { ignoreError: true });
      return stored?.market === (await getMarket()) ? stored.entries : undefined;
    },
  };
}
