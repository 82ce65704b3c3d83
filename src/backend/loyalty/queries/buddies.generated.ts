// Written by scripts/graphqlTypes/run.ts.
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';
import type { Buddies } from '@/records/loyalty/records.generated';

import type * as Types from '@/records/loyalty/schema.generated';

export type BuddiesQueryVariables = object;

export type BuddiesQuery = { customerBuddies: Buddies | null };

export type BuddyCreateMutationVariables = {
  input: Types.BuddyInput;
};

export type BuddyCreateMutation = { buddyCreate: { customer: Buddies | null } | null };

export type BuddyDestroyMutationVariables = {
  email: string;
};

export type BuddyDestroyMutation = { buddyDestroy: { customer: Buddies | null } | null };

export type Documents = {
  buddiesQuery: TypedDocument<BuddiesQuery, BuddiesQueryVariables>;
  buddyCreateMutation: TypedDocument<BuddyCreateMutation, BuddyCreateMutationVariables>;
  buddyDestroyMutation: TypedDocument<BuddyDestroyMutation, BuddyDestroyMutationVariables>;
};
