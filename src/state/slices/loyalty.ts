import type { Action } from '../actions';

type LoyaltyState = {
  /** The choice that the shopper has just submitted, until the shop has applied it. */
  smsMarketingOverride?: boolean;
};

export function loyalty(state: LoyaltyState = {}, action: Action): LoyaltyState {
  switch (action.type) {
    case 'loyalty/smsConsentSubmitted':
      return { smsMarketingOverride: action.isSubscribed };
    case 'auth/signedOut':
      return {};
    default:
      return state;
  }
}
