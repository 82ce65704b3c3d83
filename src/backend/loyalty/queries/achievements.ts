import { requestVosk } from '@/backend/client/requestVosk';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { definePagedQuery } from '@/state/query/definePagedQuery';
import { defineQuery } from '@/state/query/defineQuery';
import { getNextCursor } from '@/state/query/getNextCursor';
import { queryVoskList } from '../queryVosk';
import * as documents from './achievements.documents';

export const achievementsQuery = definePagedQuery((pageSize: number = 12) => ({
  key: ['vosk', 'achievements'],
  fetch: (after?: string) =>
    queryVoskList(
      documents.achievementsQuery,
      { first: pageSize, after },
      ({ achievements }) => achievements,
    ),
  getNext: getNextCursor,
  pageSize,
}));

/** Several achievements in the given order; one that doesn't exist leaves a gap. */
export const achievementMultiQuery = defineQuery((achievementIds: readonly string[] | undefined) => ({
  key: ['vosk', 'achievements', achievementIds],
  async fetch() {
    if (!achievementIds) return undefined;
    const responses = await Promise.all(
      achievementIds.map((achievementId) => requestVosk(documents.achievementQuery, { achievementId })),
    );
    return responses.map((response) => response?.achievement);
  },
  refetchOnMount: true,
  staleTime: ONE_MINUTE_IN_MS,
}));
