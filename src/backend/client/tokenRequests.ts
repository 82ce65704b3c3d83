import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { encodeId } from '@/core/utilities/ids';
import { accessTokenCreateMutation, accessTokenRefreshMutation } from './accessToken.documents';
import type { AccessTokenCreateV2Mutation, AccessTokenRefreshMutation } from './accessToken.generated';
import { getVoskEndpoint } from './getEndpoint';
import { PlainVoskDataSource } from './PlainVoskDataSource';
import type { VoskAccessToken } from './secureItems';

/** A pair that can be sent. What its renewal takes may be missing. */
export type UsableToken = Pick<VoskAccessToken, 'accessToken' | 'expiresAt'> & {
  refreshToken: string | null;
  refreshExpiresAt: string | null;
};

type IssuedToken = { [Member in keyof UsableToken]: string | null } | null | undefined;

/** Nothing when what was issued can't be sent. */
function readToken(issued: IssuedToken): UsableToken | undefined {
  if (!issued?.accessToken || !issued.expiresAt) return undefined;
  return { ...issued, accessToken: issued.accessToken, expiresAt: issued.expiresAt };
}

const getSource = async () => new PlainVoskDataSource(await getVoskEndpoint());

/** For a customer who has signed in at the shop. */
export async function requestToken(
  shopifyCustomerId: string,
  shopifyCustomerAccessToken: string,
): Promise<UsableToken | undefined> {
  const variables = { shopifyCustomerId, shopifyCustomerAccessToken };
  const { accessTokenCreateV2 } = await (
    await getSource()
  ).graphQLMutationRequest<AccessTokenCreateV2Mutation>(accessTokenCreateMutation, variables);
  return readToken(accessTokenCreateV2?.accessToken);
}

/** Here the back-end wants the customer's id encoded. */
export async function requestRenewal(
  shopifyCustomerId: string,
  refreshToken: string,
): Promise<UsableToken | undefined> {
  const variables = { shopifyCustomerId: encodeId(shopifyCustomerId), refreshToken };
  const { accessTokenRefresh } = await (await getSource()).graphQLMutationRequest<AccessTokenRefreshMutation>(
    accessTokenRefreshMutation,
    variables,
  );
  return readToken(accessTokenRefresh?.accessToken);
}

/** The back-end does not believe that the customer is who the token says. */
export function areCredentialsInvalid(error: unknown): boolean {
  if (!(error instanceof GraphQLClientError)) return false;
  const [fault] = error.response.errors ?? [];
  return fault?.code === 'CREDENTIALS_INVALID' || fault?.message === 'CREDENTIALS_INVALID';
}
