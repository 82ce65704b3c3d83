import type { Constructor } from '@framework/commerce-datasource/mixin';
import type { VoskDataSource } from '@/backend/client/VoskDataSource';
import type { ActivityFilter } from '@/records/loyalty/activities';
import { achievementQuery, achievementsQuery } from './achievements.documents';
import { createActivitiesQuery } from './activities.documents';

/** Requests for achievements and the points history. */
export const AchievementsMixin = <T extends Constructor<VoskDataSource>>(Parent: T) =>
  class Achievements extends Parent {
    async getAchievement(achievementId: string) {
      const variables = { achievementId };
      const answer = await this.authGraphQLRequest(achievementQuery, variables);
      return { data: answer?.achievement, query: achievementQuery, variables };
    }

    async getAchievements(first: number, after?: string) {
      const variables = { first, after };
      const answer = await this.authGraphQLPaginatedRequest(achievementsQuery, variables);
      return { data: answer?.achievements, query: achievementsQuery, variables };
    }

    async getActivities(itemsPerPage: number, endCursor?: string, activityType?: readonly ActivityFilter[]) {
      const query = createActivitiesQuery(activityType);
      const variables = { itemsPerPage, endCursor, activityType };
      const answer = await this.authGraphQLPaginatedRequest(query, variables);
      return { data: answer?.activities, query, variables };
    }
  };
