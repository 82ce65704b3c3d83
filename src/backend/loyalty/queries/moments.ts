import { requestVosk } from '@/backend/client/requestVosk';
import { explainLocationError } from '@/backend/explainLocationError';
import { PROPAGATION_DELAY_MS, sendVoskMutation } from '@/backend/sendVoskMutation';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { keys } from '@/i18n/i18n';
import type { Moment } from '@/records/loyalty/records.generated';
import { definePagedQuery } from '@/state/query/definePagedQuery';
import { defineQuery } from '@/state/query/defineQuery';
import { getNextCursor } from '@/state/query/getNextCursor';
import { delayedInvalidateQueries } from '@/state/query/invalidateQueries';
import type { QueryResponse } from '@/state/query/queryResponse';
import { useCustomMutation } from '@/state/query/useCustomMutation';
import { voskCustomerQuery } from '../customer/customer';
import { queryVosk, queryVoskList } from '../queryVosk';
import * as documents from './moments.documents';
import type { InitialLoyalty2Query } from './tabStart.generated';

/** Short, since distances change while members walk. */
const STALE_AFTER_MS = ONE_MINUTE_IN_MS;

/** Moments depend on where the member is. */
const here = { updateLocation: true };

const requestMoment = (id: string) => queryVosk(documents.momentQuery, { id }, ({ moment }) => moment, here);

export const momentQuery = defineQuery((momentId: string | undefined) => ({
  key: ['vosk', 'moments', momentId],
  fetch: async () => (momentId ? requestMoment(momentId) : undefined),
  staleTime: STALE_AFTER_MS,
}));

/** The moments by distance, the nearest first. */
export const momentsQuery = definePagedQuery((pageSize: number = 10) => ({
  key: ['vosk', 'moments'],
  fetch: (after?: string) =>
    queryVoskList(documents.momentsQuery, { first: pageSize, after }, ({ moments }) => moments, here),
  getNext: getNextCursor,
  pageSize,
  staleTime: STALE_AFTER_MS,
}));

/** The nearest moments, for the loyalty tab. `loyaltyTabQuery` loads the first response. */
export const nearestMomentsQuery = defineQuery(() => ({
  key: ['vosk', 'moments', 'nearest'],
  fetch: (): Promise<QueryResponse<NonNullable<InitialLoyalty2Query['moments']>>> =>
    queryVosk(documents.momentsQuery, { first: 3 }, ({ moments }) => moments, here),
  staleTime: STALE_AFTER_MS,
}));

/** Sends a check-in, and refetches the affected queries, even if there was no response. */
async function sendCheckIn(momentId: string): Promise<Moment | undefined> {
  try {
    const response = await requestVosk(documents.momentRedemptionMutation, { momentId }, here);
    return response?.momentRedemption?.moment ?? undefined;
  } finally {
    void delayedInvalidateQueries(
      PROPAGATION_DELAY_MS,
      ['vosk', 'activities'],
      voskCustomerQuery().queryKey,
      ['vosk', 'initial-loyalty-2'],
      ['vosk', 'moments'],
    );
  }
}

const redeem = (momentId: string) =>
  sendVoskMutation({
    changeKey: `moment ${momentId}`,
    values: { momentId },
    isOneTime: true,
    updateLocation: true,
    send: () => sendCheckIn(momentId),
    async readOutcome() {
      const { data } = await requestMoment(momentId);
      return data?.unlocked ? data : undefined;
    },
  }).catch(async (error) => {
    throw await explainLocationError(error, keys.id_v2.loyalty.moments.elsewhere);
  });

/** Checks in at a moment, given by its id. */
export const useRedeemMomentMutation = () =>
  useCustomMutation<Moment, string>(['vosk', 'moment-redeem'], redeem);
