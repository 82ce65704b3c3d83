import { recentBrandsToAttributes } from './attributes';
import { updateTarvikUserAttributes } from './userAttributes';

/** Lets the feed follow what was bought last. */
export const updateRecentBrands = (orders: Parameters<typeof recentBrandsToAttributes>[0]): void =>
  updateTarvikUserAttributes({ orderHistoryBrands: recentBrandsToAttributes(orders) });
