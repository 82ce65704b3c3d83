import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { encodeId } from '@framework/storefront-api/ids';
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';
import { accessTokenCreateMutation, accessTokenRefreshMutation } from './accessToken.documents';
import { promptUpgradeIfUnsupported } from './promptUpgrade';
import type { VoskAccessToken } from './secureItems';
import { getAppHeaders, getVoskClient } from './voskClient';

/** Tokens that are valid for requests, though perhaps not for a renewal. */
export type UsableToken = Pick<VoskAccessToken, 'accessToken' | 'expiresAt'> & {
  refreshToken: string | null;
  refreshExpiresAt: string | null;
};

type IssuedToken = { [Property in keyof UsableToken]: string | null } | null | undefined;

/** Returns undefined if the access token or its date is missing. */
function toUsableToken(issued: IssuedToken): UsableToken | undefined {
  if (!issued?.accessToken || !issued.expiresAt) return undefined;
  return { ...issued, accessToken: issued.accessToken, expiresAt: issued.expiresAt };
}

/** Sends a request without a token. Unlike `requestVosk`, rejects for a partial response. */
async function send<Response, Variables extends object>(
  mutation: TypedDocument<Response, Variables>,
  variables: NoInfer<Variables>,
): Promise<Response> {
  const client = await getVoskClient();
  const headers = await getAppHeaders();
  try {
    return await client.request<Response, object>(mutation as string, variables, headers);
  } catch (error) {
    promptUpgradeIfUnsupported(error);
    throw error;
  }
}

/** Requests tokens for a customer who has signed in at the shop. */
export async function requestToken(
  shopifyCustomerId: string,
  shopifyCustomerAccessToken: string,
): Promise<UsableToken | undefined> {
  const response = await send(accessTokenCreateMutation, { shopifyCustomerId, shopifyCustomerAccessToken });
  return toUsableToken(response.accessTokenCreateV2?.accessToken);
}

/** Requests new tokens. Unlike `requestToken`, this mutation expects the customer's id in Base64. */
export async function requestRenewal(
  shopifyCustomerId: string,
  refreshToken: string,
): Promise<UsableToken | undefined> {
  const variables = { shopifyCustomerId: encodeId(shopifyCustomerId), refreshToken };
  const response = await send(accessTokenRefreshMutation, variables);
  return toUsableToken(response.accessTokenRefresh?.accessToken);
}

/** Returns whether the back-end has refused the customer's credentials. */
export function areCredentialsInvalid(error: unknown): boolean {
  if (!(error instanceof GraphQLClientError)) return false;
  const [firstError] = error.response.errors ?? [];
  return firstError?.code === 'CREDENTIALS_INVALID' || firstError?.message === 'CREDENTIALS_INVALID';
}
