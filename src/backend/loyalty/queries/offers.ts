import { getCoordinates } from '@/backend/client/getCoordinates';
import { requestVosk } from '@/backend/client/requestVosk';
import { PROPAGATION_DELAY_MS, sendVoskMutation } from '@/backend/sendVoskMutation';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { type OFFER_TYPE, offerTypeToQueryKey } from '@/core/enums/loyalty';
import { logError } from '@/core/logging/console';
import { logRequest } from '@/core/logging/logRequest';
import { duringSession } from '@/core/session/session';
import { definePagedQuery } from '@/state/query/definePagedQuery';
import { defineQuery } from '@/state/query/defineQuery';
import { getNextCursor } from '@/state/query/getNextCursor';
import { delayedInvalidateQueries } from '@/state/query/invalidateQueries';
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

/** Refetches the lists that a redeemed code may have changed. */
const refetchOffers = () =>
  delayedInvalidateQueries(
    PROPAGATION_DELAY_MS,
    ['vosk', 'activities'],
    ['vosk', 'clean-out'],
    ['vosk', 'early-access'],
    ['vosk', 'exclusive-access'],
    ['vosk', 'exclusive-content'],
    ['vosk', 'icon'],
    ['vosk', 'initial-loyalty-1'],
    ['vosk', 'initial-loyalty-2'],
    ['vosk', 'offer'],
  );

function requestRedemption(code: string) {
  const request = requestVosk(documents.offerRedemptionMutation, { code }, { updateLocation: true });
  request.then(refetchOffers, (error) => {
    // A refused code has changed nothing.
    if (isOutcomeUnknown(error)) void refetchOffers();
  });
  return request;
}

/**
 * Redeems a code. It is sent only once: the back-end could refuse it the second time, and has no query for its outcome.
 * If the response comes late, the next attempt with this code gets it.
 */
export async function sendRedemptionCode(code: string) {
  // Some codes are valid only at the member's current location.
  await duringSession(getCoordinates(true).catch(logError));
  return sendVoskMutation({
    changeKey: `code ${code}`,
    values: { code },
    isOneTime: true,
    send: () => requestRedemption(code),
  });
}
