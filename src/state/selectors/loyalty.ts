import { hasMarketingConsent } from '@/records/shop/CustomerAccount';
import type { RootState } from '@/state/store';
import { accountSelector } from './account';

/** Returns whether the member gets SMS marketing. A choice on this device counts until the account is updated. */
export const isSmsSubscribedSelector = (state: RootState): boolean =>
  state.loyalty.smsMarketingOverride ?? hasMarketingConsent(accountSelector(state)?.phoneNumber);
