import type { Constructor } from '@framework/commerce-datasource/mixin';
import type { VoskDataSource } from '@/backend/client/VoskDataSource';
import type { ActivityFilter } from '@/records/loyalty/activities';
import { achievementQuery, achievementsQuery } from './achievements.documents';
import { createActivitiesQuery } from './activities.documents';

export const AchievementsMixin = <T extends Constructor<VoskDataSource>>(Parent: T) =>
  class Achievements extends Parent {
    async getAchievement(achievementId: string) {
      const variables = { achievementId };
      const response = await this.authGraphQLRequest(achievementQuery, variables);
      return { data: response?.achievement, query: achievementQuery, variables };
    }

    async getAchievements(first: number, after?: string) {
      const variables = { first, after };
      const response = await this.authGraphQLPaginatedRequest(achievementsQuery, variables);
      return { data: response?.achievements, query: achievementsQuery, variables };
    }

    async getActivities(itemsPerPage: number, endCursor?: string, activityType?: readonly ActivityFilter[]) {
      const query = createActivitiesQuery(activityType);
      const variables = { itemsPerPage, endCursor, activityType };
      const response = await this.authGraphQLPaginatedRequest(query, variables);
      return { data: response?.activities, query, variables };
    }
  };
