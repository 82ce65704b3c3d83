import { keyValueReducer, mapReducersArray } from '@/core/store/reducers';
import { accountActions } from './accountActions';
import { loyaltyActions } from './loyaltyActions';

type LoyaltyState = {
  /** The choice that the shopper has just submitted, until the shop has applied it. */
  smsMarketingOverride: boolean | undefined;
};

const initialState: LoyaltyState = { smsMarketingOverride: undefined };

export const loyalty = mapReducersArray<LoyaltyState>(
  [keyValueReducer(loyaltyActions.setSmsMarketingOverride), [accountActions.logout.done, () => initialState]],
  initialState,
);
