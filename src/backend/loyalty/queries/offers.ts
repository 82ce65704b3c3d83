import { ONE_SECOND_IN_MS } from '@/core/constants';
import { type OFFER_TYPE, offerTypeToQueryKey } from '@/core/enums/loyalty';
import { throwingAsyncAction } from '@/core/store/asyncActions';
import { definePagedQuery } from '@/state/query/definePagedQuery';
import { defineQuery } from '@/state/query/defineQuery';
import { getNextCursor } from '@/state/query/getNextCursor';
import { loyaltyActions } from '@/state/slices/loyaltyActions';
import { store } from '@/state/store';
import { loyaltyDataSourcePromise } from '../loyaltyDataSource';
import { requireData } from '../requireData';

/** One of the member's offers, with the contents of its kind. */
export const customerOfferQuery = defineQuery((offerType: OFFER_TYPE, offerId: string | undefined) => ({
  key: ['vosk', offerTypeToQueryKey[offerType], offerId],
  fetch: async () => (offerId ? (await loyaltyDataSourcePromise).getOffer(offerId, offerType) : undefined),
}));

/** An offer whose kind isn't known, such as one in a link. */
export const linkedOfferQuery = defineQuery((offerId: string) => ({
  key: ['vosk', 'offer', offerId],
  fetch: () =>
    throwingAsyncAction(
      loyaltyDataSourcePromise.then((source) => source.getOffer(offerId)),
      loyaltyActions.getOffer,
      store.dispatch,
      'getOffer',
      { offerId },
    ),
}));

/** The videos, pages and images that the member has unlocked. */
export const exclusiveContentQuery = definePagedQuery((pageSize: number = 10) => ({
  key: ['vosk', 'exclusive-content'],
  fetch: (cursor?: string) =>
    throwingAsyncAction(
      loyaltyDataSourcePromise.then((source) => requireData(source.getExclusiveContent(pageSize, cursor))),
      loyaltyActions.getExclusiveContent,
      store.dispatch,
      'getExclusiveContent',
    ),
  getNext: getNextCursor,
  pageSize,
  staleTime: 10 * ONE_SECOND_IN_MS,
}));

/** The card designs that the member has been given. */
export const loyaltyCardsQuery = definePagedQuery((pageSize: number = 10) => ({
  key: ['vosk', 'loyalty-card'],
  fetch: async (cursor?: string) =>
    requireData((await loyaltyDataSourcePromise).getLoyaltyCards(pageSize, cursor)),
  getNext: getNextCursor,
  pageSize,
}));

const ICONS_PAGE_SIZE = 10;

/** The app icons that the member can select. */
export const iconsQuery = definePagedQuery(() => ({
  key: ['vosk', 'icon'],
  fetch: async (cursor?: string) =>
    requireData((await loyaltyDataSourcePromise).getIcons(ICONS_PAGE_SIZE, cursor)),
  getNext: getNextCursor,
}));
