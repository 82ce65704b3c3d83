// Written by scripts/graphqlTypes/run.ts.
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';
import type { Moment, PageInfo } from '@/records/loyalty/records.generated';

export type MomentQueryVariables = {
  id: string;
};

export type MomentQuery = { moment: Moment | null };

export type MomentRedemptionMutationVariables = {
  momentId: string;
};

export type MomentRedemptionMutation = { momentRedemption: { moment: Moment | null } | null };

export type MomentsQueryVariables = {
  first?: number | null | undefined;
  after?: string | null | undefined;
};

export type MomentsQuery = { moments: { pageInfo: PageInfo, edges: Array<{ cursor: string, node: (
        { secondaryImageUrl: string | null }
        & Moment
      ) | null }> | null } | null };

export type Documents = {
  momentQuery: TypedDocument<MomentQuery, MomentQueryVariables>;
  momentRedemptionMutation: TypedDocument<MomentRedemptionMutation, MomentRedemptionMutationVariables>;
  momentsQuery: TypedDocument<MomentsQuery, MomentsQueryVariables>;
};
