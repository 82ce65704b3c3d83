// Written by scripts/graphqlTypes/run.ts.
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';
import type { Achievement, PageInfo } from '@/records/loyalty/records.generated';

export type AchievementQueryVariables = {
  achievementId: string;
};

export type AchievementQuery = { achievement: Achievement | null };

export type AchievementsQueryVariables = {
  first?: number | null | undefined;
  after?: string | null | undefined;
};

export type AchievementsQuery = { achievements: { pageInfo: PageInfo, edges: Array<{ cursor: string, node: Achievement | null }> | null } | null };

export type Documents = {
  achievementQuery: TypedDocument<AchievementQuery, AchievementQueryVariables>;
  achievementsQuery: TypedDocument<AchievementsQuery, AchievementsQueryVariables>;
};
