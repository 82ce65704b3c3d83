import { hasMarketingConsent } from '@/records/shop/CustomerAccount';
import type { RootState } from '@/state/store';
import { accountSelector } from './account';

export const loyaltyExclusiveContentSelector = ({ loyalty }: RootState) =>
  loyalty.exclusiveContent.value?.customerOffers.nodes;

export const loyaltyExclusiveContentErrorSelector = ({ loyalty }: RootState) =>
  loyalty.exclusiveContent.error;

export const loyaltyExclusiveContentLoadingSelector = ({ loyalty }: RootState) =>
  loyalty.exclusiveContent.loading;

export const loyaltyOfferSelector = ({ loyalty }: RootState) => loyalty.offer.value?.customerOffer;

export const loyaltyOfferErrorSelector = ({ loyalty }: RootState) => loyalty.offer.error;

/** Returns whether the member gets SMS marketing. A choice on this device counts until the account is updated. */
export const isSmsSubscribedSelector = (state: RootState): boolean =>
  state.loyalty.smsMarketingOverride ?? hasMarketingConsent(accountSelector(state)?.phoneNumber);
