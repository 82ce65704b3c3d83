import type { Action } from '@/core/store/actionTypes';
import { accountActions } from './accountActions';
import { loyaltyActions } from './loyaltyActions';

type LoyaltyState = {
  /** The choice that the shopper has just submitted, until the shop has applied it. */
  smsMarketingOverride: boolean | undefined;
};

const initialState: LoyaltyState = { smsMarketingOverride: undefined };

export function loyalty(state: LoyaltyState = initialState, { type, value }: Action): LoyaltyState {
  switch (type) {
    case loyaltyActions.setSmsMarketingOverride:
      return { smsMarketingOverride: value as boolean | undefined };
    case accountActions.logout.done:
      return initialState;
    default:
      return state;
  }
}
