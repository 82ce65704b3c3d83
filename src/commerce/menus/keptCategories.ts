import { getRequestContext } from '@/commerce/storefront/requestContext';
import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { getLocale } from '@/core/locale/access';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import { isShopMenuItem, type ShopMenuItem } from './ShopMenuItem';

/** Stores the shop's menus on the device, so that they are there at once at the next visit. */

const isKept = g.object({ market: g.string(), categories: g.array(isShopMenuItem) });

/** Identifies the menus' region, country and language, since each has other menus or titles. */
async function getMarket(): Promise<string> {
  const { region } = await getLocale();
  const { country, language } = await getRequestContext();
  return `${region} ${country} ${language}`;
}

export async function keepCategories(categories: readonly ShopMenuItem[]): Promise<void> {
  await setStorageValue(AsyncStorageKeys.ShopMenu, { market: await getMarket(), categories });
}

export async function readKeptCategories(): Promise<ShopMenuItem[] | undefined> {
  const text = await getStorageValue(AsyncStorageKeys.ShopMenu);
  const kept = parseJSON(text, isKept, { ignoreError: true });
  return kept?.market === (await getMarket()) ? kept.categories : undefined;
}
