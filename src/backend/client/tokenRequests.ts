import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { encodeId } from '@framework/storefront-api/ids';
import { BaseVoskDataSource } from './BaseVoskDataSource';
import { getVoskConfig } from './getVoskConfig';
import type { VoskAccessToken } from './secureItems';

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

const getSource = async () => new BaseVoskDataSource(await getVoskConfig());

/** Requests tokens for a customer who has signed in at the shop. */
export async function requestToken(
  shopifyCustomerId: string,
  oauthAccessToken: string,
): Promise<UsableToken | undefined> {
  const source = await getSource();
  const response = await source.createAccessTokenV2(shopifyCustomerId, oauthAccessToken);
  return toUsableToken(response.accessTokenCreateV2?.accessToken);
}

export async function requestRenewal(
  shopifyCustomerId: string,
  refreshToken: string,
): Promise<UsableToken | undefined> {
  const source = await getSource();
  const response = await source.refreshAccessToken(encodeId(shopifyCustomerId), refreshToken);
  return toUsableToken(response.accessTokenRefresh?.accessToken);
}

/** Returns whether the back-end has refused the customer's credentials. */
export function areCredentialsInvalid(error: unknown): boolean {
  if (!(error instanceof GraphQLClientError)) return false;
  const [firstError] = error.response.errors ?? [];
  return firstError?.code === 'CREDENTIALS_INVALID' || firstError?.message === 'CREDENTIALS_INVALID';
}
