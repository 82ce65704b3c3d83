// Written by scripts/graphqlTypes/run.ts.
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';

export type AccessTokenCreateV2MutationVariables = {
  shopifyCustomerId: string;
  shopifyCustomerAccessToken: string;
};

export type AccessTokenCreateV2Mutation = { accessTokenCreateV2: { accessToken: { accessToken: string | null, expiresAt: string | null, refreshToken: string | null, refreshExpiresAt: string | null } | null } | null };

export type AccessTokenRefreshMutationVariables = {
  shopifyCustomerId: string;
  refreshToken: string;
};

export type AccessTokenRefreshMutation = { accessTokenRefresh: { accessToken: { accessToken: string | null, expiresAt: string | null, refreshToken: string | null, refreshExpiresAt: string | null } | null } | null };

export type Documents = {
  accessTokenCreateMutation: TypedDocument<AccessTokenCreateV2Mutation, AccessTokenCreateV2MutationVariables>;
  accessTokenRefreshMutation: TypedDocument<AccessTokenRefreshMutation, AccessTokenRefreshMutationVariables>;
};
