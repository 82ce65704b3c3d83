import type { Constructor } from '@framework/commerce-datasource/mixin';
import type { VoskDataSource } from '@/backend/client/VoskDataSource';
import { momentQuery, momentRedemptionMutation, momentsQuery } from './moments.documents';

const updateLocation = true;

/** Requests for moments: places where members get points for checking in. All of them send the current location. */
export const MomentsMixin = <T extends Constructor<VoskDataSource>>(Parent: T) =>
  class Moments extends Parent {
    async getMoment(id: string) {
      const variables = { id };
      const answer = await this.authGraphQLRequest(momentQuery, { ...variables, updateLocation });
      return { data: answer?.moment, query: momentQuery, variables };
    }

    async getMoments(first: number, after?: string) {
      const variables = { first, after };
      const answer = await this.authGraphQLPaginatedRequest(momentsQuery, { ...variables, updateLocation });
      return { data: answer?.moments, query: momentsQuery, variables };
    }

    /** Checks in at a moment; the answer has no moment if the check-in did not count. */
    async redeemMoment(momentId: string) {
      const variables = { momentId };
      const answer = await this.authGraphQLMutationRequest(momentRedemptionMutation, {
        ...variables,
        updateLocation,
      });
      return { data: answer?.momentRedemption?.moment, query: momentRedemptionMutation, variables };
    }
  };
