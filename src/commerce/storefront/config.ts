import type { DrawingStore, Regional, RegionCode, ShopStore } from '@framework/env/config';
import { env } from '@framework/env/env';
import { g } from '@/core/guards/g';
import { getLocale } from '@/core/locale/getLocale';

type StoreEntry = ShopStore | DrawingStore;

/** The settings of a region's store. Some stores lack the optional ones. */
export type ShopifyAPIConfig = Pick<StoreEntry, keyof StoreEntry> & Partial<ShopStore & DrawingStore>;

const isComplete = g.object({ baseUrl: g.string(), domain: g.string(), storefrontAccessToken: g.string() });

/** Returns the settings of the current region's store, or of the given region's if the table has it. */
export async function getShopifyAPIConfig(
  table: Partial<Regional<ShopifyAPIConfig>> = env.dataSource.shopify.shop,
  region?: RegionCode,
): Promise<ShopifyAPIConfig> {
  const entry = (region && table[region]) ?? table[(await getLocale()).region];
  if (!entry || !isComplete(entry)) throw new Error('Invalid Shopify API configuration');
  return entry;
}
