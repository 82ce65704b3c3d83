import type { Constructor } from '@framework/commerce-datasource/mixin';
import type { VoskDataSource } from '@/backend/client/VoskDataSource';
import { momentQuery, momentRedemptionMutation, momentsQuery } from './moments.documents';

const updateLocation = true;

/** Requests for moments: places where members get points for checking in. All of them send the current location. */
export const MomentsMixin = <T extends Constructor<VoskDataSource>>(Parent: T) =>
  class Moments extends Parent {
    async getMoment(id: string) {
      const variables = { id };
      const response = await this.authGraphQLRequest(momentQuery, { ...variables, updateLocation });
      return { data: response?.moment, query: momentQuery, variables };
    }

    async getMoments(first: number, after?: string) {
      const variables = { first, after };
      const response = await this.authGraphQLPaginatedRequest(momentsQuery, { ...variables, updateLocation });
      return { data: response?.moments, query: momentsQuery, variables };
    }

    /** Checks in at a moment; the response has no moment if the check-in did not count. */
    async redeemMoment(momentId: string) {
      const variables = { momentId };
      const response = await this.authGraphQLMutationRequest(momentRedemptionMutation, {
        ...variables,
        updateLocation,
      });
      return { data: response?.momentRedemption?.moment, query: momentRedemptionMutation, variables };
    }
  };
