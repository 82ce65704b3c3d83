import type { Constructor } from '@framework/commerce-datasource/mixin';
import type { VoskDataSource } from '@/backend/client/VoskDataSource';
import { momentQuery, momentRedemptionMutation, momentsQuery } from './moments.documents';
import type { MomentQuery, MomentRedemptionMutation, MomentsQuery } from './moments.generated';

const updateLocation = true;

/** Places where points wait for whoever comes by: all of this depends on where the member is now. */
export const MomentsMixin = <T extends Constructor<VoskDataSource>>(Parent: T) =>
  class Moments extends Parent {
    async getMoment(id: string) {
      const variables = { id };
      const answer = await this.authGraphQLRequest<MomentQuery>(momentQuery, {
        ...variables,
        updateLocation,
      });
      return { data: answer?.moment, query: momentQuery, variables };
    }

    async getMoments(first: number, after?: string) {
      const variables = { first, after };
      const answer = await this.authGraphQLPaginatedRequest<MomentsQuery>(momentsQuery, {
        ...variables,
        updateLocation,
      });
      return { data: answer?.moments, query: momentsQuery, variables };
    }

    /** No moment comes back when the check-in didn't count. */
    async redeemMoment(momentId: string) {
      const variables = { momentId };
      const answer = await this.authGraphQLMutationRequest<MomentRedemptionMutation>(
        momentRedemptionMutation,
        { ...variables, updateLocation },
      );
      return { data: answer?.momentRedemption?.moment, query: momentRedemptionMutation, variables };
    }
  };
