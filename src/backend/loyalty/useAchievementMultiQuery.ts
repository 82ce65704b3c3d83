import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { useCustomQuery } from '@/state/query';
import { loyaltyDataSourcePromise } from './loyaltyDataSource';

/** Several achievements, in the order asked for; one that doesn't exist leaves its place empty. */
export const useAchievementMultiQuery = ({ achievementIds }: { achievementIds?: readonly string[] }) =>
  useCustomQuery(
    ['vosk', 'achievements', achievementIds],
    async () => {
      if (!achievementIds) return undefined;
      const source = await loyaltyDataSourcePromise;
      const answers = await Promise.all(achievementIds.map((id) => source.getAchievement(id)));
      return answers.map(({ data }) => data);
    },
    { refetchOnMount: true, staleTime: ONE_MINUTE_IN_MS },
  );
