import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { definePagedQuery } from '@/state/query/definePagedQuery';
import { defineQuery } from '@/state/query/defineQuery';
import { getNextCursor } from '@/state/query/getNextCursor';
import { loyaltyDataSourcePromise } from '../loyaltyDataSource';
import { requireData } from '../requireData';

export const achievementsQuery = definePagedQuery((pageSize: number = 12) => ({
  key: ['vosk', 'achievements'],
  fetch: async (cursor?: string) =>
    requireData((await loyaltyDataSourcePromise).getAchievements(pageSize, cursor)),
  getNext: getNextCursor,
  pageSize,
}));

/** Several achievements in the given order; one that doesn't exist leaves a gap. */
export const achievementMultiQuery = defineQuery((achievementIds: readonly string[] | undefined) => ({
  key: ['vosk', 'achievements', achievementIds],
  async fetch() {
    if (!achievementIds) return undefined;
    const source = await loyaltyDataSourcePromise;
    const responses = await Promise.all(achievementIds.map((id) => source.getAchievement(id)));
    return responses.map(({ data }) => data);
  },
  refetchOnMount: true,
  staleTime: ONE_MINUTE_IN_MS,
}));
