import { requestVosk } from '@/backend/client/requestVosk';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { type OFFER_TYPE, offerTypeToQueryKey } from '@/core/enums/loyalty';
import { logRequest } from '@/core/logging/logRequest';
import { definePagedQuery } from '@/state/query/definePagedQuery';
import { defineQuery } from '@/state/query/defineQuery';
import { getNextCursor } from '@/state/query/getNextCursor';
import { queryVoskList } from '../queryVosk';
import * as documents from './offers.documents';

/** One of the member's offers, with the contents of its kind. */
export const customerOfferQuery = defineQuery((offerType: OFFER_TYPE, offerId: string | undefined) => ({
  key: ['vosk', offerTypeToQueryKey[offerType], offerId],
  fetch: async () =>
    offerId ? requestVosk(documents.createOfferQuery(offerType), { id: offerId }) : undefined,
}));

/** An offer whose kind isn't known, such as one in a link. */
export const linkedOfferQuery = defineQuery((offerId: string) => ({
  key: ['vosk', 'offer', offerId],
  fetch: () =>
    logRequest('getOffer', 'LOYALTY_GET_OFFER', requestVosk(documents.offerQuery, { id: offerId }), {
      offerId,
    }),
}));

/** The videos, pages and images that the member has unlocked. */
export const exclusiveContentQuery = definePagedQuery((pageSize: number = 10) => ({
  key: ['vosk', 'exclusive-content'],
  fetch: (after?: string) =>
    logRequest(
      'getExclusiveContent',
      'LOYALTY_GET_EXCLUSIVE_CONTENT',
      queryVoskList(
        documents.exclusiveContentQuery,
        { first: pageSize, after },
        ({ customerOffers }) => customerOffers,
      ),
    ),
  getNext: getNextCursor,
  pageSize,
  staleTime: 10 * ONE_SECOND_IN_MS,
}));

/** The card designs that the member has been given. */
export const loyaltyCardsQuery = definePagedQuery((pageSize: number = 10) => ({
  key: ['vosk', 'loyalty-card'],
  fetch: (after?: string) =>
    queryVoskList(
      documents.loyaltyCardsQuery,
      { first: pageSize, after },
      ({ customerOffers }) => customerOffers,
    ),
  getNext: getNextCursor,
  pageSize,
}));

const ICONS_PAGE_SIZE = 10;

/** The app icons that the member can select. */
export const iconsQuery = definePagedQuery(() => ({
  key: ['vosk', 'icon'],
  fetch: (after?: string) =>
    queryVoskList(
      documents.iconsQuery,
      { first: ICONS_PAGE_SIZE, after },
      ({ customerOffers }) => customerOffers,
    ),
  getNext: getNextCursor,
}));
