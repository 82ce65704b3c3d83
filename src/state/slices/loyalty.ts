import { type APIResult, emptyAPIResult } from '@/core/store/apiResult';
import { asyncReducer, keyValueReducer, mapReducersArray } from '@/core/store/reducers';
import type { CustomerOffer } from '@/records/loyalty/records.generated';
import { accountActions } from './accountActions';
import { loyaltyActions } from './loyaltyActions';

export type LoyaltyState = {
  redeemedOffer: APIResult<{ customerOfferRedemption?: { customerOffer?: CustomerOffer | null } | null }>;
  /** The choice that the shopper has just submitted, until the shop has applied it. */
  smsMarketingOverride: boolean | undefined;
};

const initialState: LoyaltyState = {
  redeemedOffer: emptyAPIResult(),
  smsMarketingOverride: undefined,
};

export const loyalty = mapReducersArray<LoyaltyState>(
  [
    asyncReducer(loyaltyActions.redeemCustomerOffer, 'redeemedOffer'),
    keyValueReducer(loyaltyActions.setSmsMarketingOverride),
    asyncReducer(accountActions.logout, 'redeemedOffer', { success: () => initialState }),
  ],
  initialState,
);
