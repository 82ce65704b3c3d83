// Written by scripts/graphqlTypes/run.ts.
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';
import type { PageInfo, UserActivity } from '@/records/loyalty/records.generated';

import type * as Types from '@/records/loyalty/schema.generated';

export type ActivitiesQueryVariables = {
  itemsPerPage: number;
  endCursor?: string | null | undefined;
  activityType?: ReadonlyArray<Types.UserActivityTypeEnum> | null | undefined;
};

export type ActivitiesQuery = { activities: { pageInfo: PageInfo, edges: Array<{ cursor: string, node: UserActivity | null }> | null } | null };

export type Documents = {
  activitiesQuery: TypedDocument<ActivitiesQuery, ActivitiesQueryVariables>;
};
