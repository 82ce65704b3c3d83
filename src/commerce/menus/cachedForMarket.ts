import { getRequestContext } from '@/commerce/storefront/requestContext';
import { g, type Test } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { getLocale } from '@/core/locale/access';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';

/** Each shop has its own menus, and each language its own titles. */
async function getMarket(): Promise<string> {
  const { region } = await getLocale();
  const { country, language } = await getRequestContext();
  return `${region} ${country} ${language}`;
}

/** Caches a list of the shop for the next visit, which then needn't wait for the shop. */
export function cachedForMarket<T>(storageKey: string, isEntry: Test<T>) {
  const isKept = g.object({ market: g.string(), entries: g.array(isEntry) });
  return {
    async keep(entries: readonly T[]): Promise<void> {
      await setStorageValue(storageKey, { market: await getMarket(), entries });
    },
    async read(): Promise<T[] | undefined> {
      const kept = parseJSON(await getStorageValue(storageKey), isKept, { ignoreError: true });
      return kept?.market === (await getMarket()) ? kept.entries : undefined;
    },
  };
}
