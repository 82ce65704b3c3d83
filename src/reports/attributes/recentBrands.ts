import { readStored, startKeeping } from '@framework/engagement/service/contentCache';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { recentBrandsToAttributes } from './attributes';
import { updateTarvikUserAttributes } from './userAttributes';

/** Kept along with the feeds that are chosen by them, and forgotten with those. */
const BRANDS_KEY = '/recentBrands';

const isBrandList = g.array(g.string());

/** Lets the feed follow what was bought last. */
export function updateRecentBrands(orders: Parameters<typeof recentBrandsToAttributes>[0]): void {
  const orderHistoryBrands = recentBrandsToAttributes(orders);
  updateTarvikUserAttributes({ orderHistoryBrands });
  startKeeping()([[BRANDS_KEY, JSON.stringify(orderHistoryBrands)]]);
}

/** As they were in the last run of the app: feeds need not load anew when the orders come. */
export async function readRecentBrands(): Promise<{ orderHistoryBrands?: readonly string[] }> {
  const orderHistoryBrands = validate(await readStored(BRANDS_KEY), isBrandList);
  return orderHistoryBrands ? { orderHistoryBrands } : {};
}
