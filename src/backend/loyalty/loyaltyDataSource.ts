import { getVoskConfig } from '@/backend/client/getVoskConfig';
import { VoskDataSource } from '@/backend/client/VoskDataSource';
import { logRejection } from '@/commerce/storefront/logRejection';
import { AchievementsMixin } from './source/AchievementsMixin';
import { BuddiesMixin } from './source/BuddiesMixin';
import { CustomerMixin } from './source/CustomerMixin';
import { MomentsMixin } from './source/MomentsMixin';
import { OffersMixin } from './source/OffersMixin';
import { OrdersMixin } from './source/OrdersMixin';
import { TabStartMixin } from './source/TabStartMixin';
import { WishlistMixin } from './source/WishlistMixin';

const Program = BuddiesMixin(MomentsMixin(AchievementsMixin(OffersMixin(VoskDataSource))));

/**
 * All requests for the member's loyalty program. Most queries return an object with `data`, `query` and `variables`, of
 * which only `data` is cached; mutations return the back-end's own response.
 */
export class LoyaltyDataSource extends TabStartMixin(CustomerMixin(OrdersMixin(WishlistMixin(Program)))) {}

/** Created once, since a change of the region restarts the app. */
export const loyaltyDataSourcePromise = logRejection(
  getVoskConfig().then((config) => new LoyaltyDataSource(config)),
);
