import type { RootState } from '@/state/store';

export const loyaltyExclusiveContentSelector = ({ loyalty }: RootState) =>
  loyalty.exclusiveContent.value?.customerOffers.nodes;

export const loyaltyExclusiveContentErrorSelector = ({ loyalty }: RootState) =>
  loyalty.exclusiveContent.error;

export const loyaltyExclusiveContentLoadingSelector = ({ loyalty }: RootState) =>
  loyalty.exclusiveContent.loading;

export const loyaltyOfferSelector = ({ loyalty }: RootState) => loyalty.offer.value?.customerOffer;

export const loyaltyOfferErrorSelector = ({ loyalty }: RootState) => loyalty.offer.error;

export const smsMarketingOverrideSelector = ({ loyalty }: RootState) => loyalty.smsMarketingOverride;
