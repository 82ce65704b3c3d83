import { cacheValue, readCachedValue } from '@framework/engagement/service/contentCache';
import { isStringArray } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { updateTarvikUserAttributes } from './userAttributes';

const BRAND_LIMIT = 3;

type Order = { lineItems: readonly { vendor: string | null }[] | null };

/** Returns the brands of the last orders. */
export function recentBrandsToAttributes(orders?: readonly Order[] | null): string[] {
  const lines = orders?.flatMap(({ lineItems }) => lineItems ?? []) ?? [];
  const vendors = lines.flatMap(({ vendor }) => vendor || []);
  return [...new Set(vendors)].slice(0, BRAND_LIMIT);
}

/** The brands are stored with the feed's content, and removed with it. */
const BRANDS_KEY = '/recentBrands';

/** Sends the feed the brands of the last orders. */
export function updateRecentBrands(orders?: readonly Order[] | null): void {
  const orderHistoryBrands = recentBrandsToAttributes(orders);
  updateTarvikUserAttributes({ orderHistoryBrands });
  cacheValue(BRANDS_KEY, orderHistoryBrands);
}

/** Returns the stored brands of the last run. With them, the feeds don't have to reload when the orders have loaded. */
export async function readRecentBrands(): Promise<{ orderHistoryBrands?: readonly string[] }> {
  const orderHistoryBrands = validate(await readCachedValue(BRANDS_KEY), isStringArray);
  return orderHistoryBrands ? { orderHistoryBrands } : {};
}
