import { getVoskEndpoint } from '@/backend/client/getEndpoint';
import { VoskDataSource } from '@/backend/client/VoskDataSource';
import { watchFailure } from '@/commerce/storefront/watchFailure';
import { AchievementsMixin } from './source/AchievementsMixin';
import { BuddiesMixin } from './source/BuddiesMixin';
import { CustomerMixin } from './source/CustomerMixin';
import { MomentsMixin } from './source/MomentsMixin';
import { OffersMixin } from './source/OffersMixin';
import { OrdersMixin } from './source/OrdersMixin';
import { StartUpMixin } from './source/StartUpMixin';
import { WishlistMixin } from './source/WishlistMixin';

const Program = BuddiesMixin(MomentsMixin(AchievementsMixin(OffersMixin(VoskDataSource))));

/** The member's side of the back-end. Reads answer as the query cache takes them, changes as the back-end does. */
export class LoyaltyDataSource extends StartUpMixin(CustomerMixin(OrdersMixin(WishlistMixin(Program)))) {}

/** The one source of a run: a change of the region restarts the app. */
export const loyaltyDataSourcePromise = watchFailure(
  getVoskEndpoint().then((endpoint) => new LoyaltyDataSource(endpoint)),
);
