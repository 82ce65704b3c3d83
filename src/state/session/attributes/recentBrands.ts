import { updateTarvikUserAttributes } from '@/state/session/attributes/userAttributes';
import { recentBrandsToAttributes } from './attributes';

/** Lets the feed follow what was bought last. */
export const updateRecentBrands = (orders: Parameters<typeof recentBrandsToAttributes>[0]): void =>
  updateTarvikUserAttributes({ orderHistoryBrands: recentBrandsToAttributes(orders) });
