import { specialFeaturesQuery } from '@/backend/loyalty/discounts/queries';
import {
  selectedLoyaltyCardHandleService,
  useSelectedLoyaltyCardState,
} from '@/backend/loyalty/selectedLoyaltyCard';
import type { OFFER_TYPE } from '@/core/enums/loyalty';
import { isOfferType } from '@/records/loyalty/activities';
import type { RefetchMode } from '@/state/query/defineQuery';

export const mapActivityTypeToOfferType = (activityType: string): OFFER_TYPE | undefined =>
  isOfferType(activityType) ? activityType : undefined;

export const fetchSpecialFeatures = (options?: { refetch?: RefetchMode }) =>
  specialFeaturesQuery().fetch(options);

export const useSelectedLoyaltyCardHandle = (): string | undefined => useSelectedLoyaltyCardState().handle;

export const setSelectedLoyaltyCardHandle = (handle: string | undefined): void =>
  selectedLoyaltyCardHandleService.setState({ ...selectedLoyaltyCardHandleService.getState(), handle });
