import type { DrawingStore, Regional, RegionCode, ShopStore } from '@framework/env/config';
import { env } from '@framework/env/env';
import { g } from '@/core/guards/g';
import { getLocale } from '@/core/locale/access';

type StoreEntry = ShopStore | DrawingStore;

/** One region's store. What only some stores have may be missing. */
export type ShopifyAPIConfig = Pick<StoreEntry, keyof StoreEntry> & Partial<ShopStore & DrawingStore>;

const isComplete = g.object({ baseUrl: g.string(), domain: g.string(), storefrontAccessToken: g.string() });

/** The store of the region in force, or of the given one where the table has it. */
export async function getShopifyAPIConfig(
  table: Partial<Regional<ShopifyAPIConfig>> = env.dataSource.shopify.shop,
  region?: RegionCode,
): Promise<ShopifyAPIConfig> {
  const { regionSelector } = await getLocale();
  const entry = (region && table[region]) ?? regionSelector(table);
  if (!entry || !isComplete(entry)) throw new Error('Invalid Shopify API configuration');
  return entry;
}
