import { type APIResult, emptyAPIResult } from '@/core/store/apiResult';
import { asyncReducer, keyValueReducer, mapReducersArray, persistentLoading } from '@/core/store/reducers';
import type { ExclusiveContentResponse } from '@/records/loyalty/exclusiveContent';
import type { CustomerOffer } from '@/records/loyalty/records.generated';
import { accountActions } from './accountActions';
import { loyaltyActions } from './loyaltyActions';

export type LoyaltyState = {
  exclusiveContent: APIResult<ExclusiveContentResponse>;
  offer: APIResult<{ customerOffer?: CustomerOffer | null }>;
  redeemedOffer: APIResult<{ customerOfferRedemption?: { customerOffer?: CustomerOffer | null } | null }>;
  /** The choice that the shopper has just submitted, until the shop has applied it. */
  smsMarketingOverride: boolean | undefined;
};

const initialState: LoyaltyState = {
  exclusiveContent: emptyAPIResult(),
  offer: emptyAPIResult(),
  redeemedOffer: emptyAPIResult(),
  smsMarketingOverride: undefined,
};

export const loyalty = mapReducersArray<LoyaltyState>(
  [
    asyncReducer(loyaltyActions.getExclusiveContent, 'exclusiveContent', {
      loading: persistentLoading('exclusiveContent'),
    }),
    asyncReducer(loyaltyActions.getOffer, 'offer'),
    asyncReducer(loyaltyActions.redeemCustomerOffer, 'redeemedOffer'),
    keyValueReducer(loyaltyActions.setSmsMarketingOverride),
    asyncReducer(accountActions.logout, 'redeemedOffer', { success: () => initialState }),
  ],
  initialState,
);
