import { pickRetryHeaders } from '@framework/http/readRetryAfter';
import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { isSuccess } from '@framework/storefront-api/http';
import { getServiceTime, syncServiceTime } from '@/core/dates/serviceTime';
import { type Guarded, g } from '@/core/guards/g';
import { GrantRefusedError } from './CustomerAccountError';
import { getCustomerAccountConfig } from './config';
import { TOKENS_TIMEOUT_MS } from './constants';
import { discoveryService } from './discoveryService';
import { request, requestWithRetries } from './request';
import {
  type CustomerAccountSession,
  getCustomerAccountSession,
  getPkceTransaction,
  setCustomerAccountSession,
  setPendingLogout,
} from './storedSession';
import { validateIdToken } from './validateIdToken';

const isTokenResponse = g.object({
  access_token: g.string(),
  expires_in: g.number(),
  id_token: g.string().optional(),
  refresh_token: g.string().optional(),
});
type TokenResponse = Guarded<typeof isTokenResponse>;

const isRefusal = g.object({ error: g.literal('invalid_grant') });

async function exchangeTokens(
  tokenEndpoint: string,
  form: Readonly<Record<string, string>>,
  send: typeof request,
): Promise<TokenResponse> {
  const response = await send({
    method: 'POST',
    url: tokenEndpoint,
    data: new URLSearchParams(form).toString(),
    headers: { Accept: 'application/json', 'Content-Type': 'application/x-www-form-urlencoded' },
    timeout: TOKENS_TIMEOUT_MS,
  });
  const { data, headers, status } = syncServiceTime(response);
  const failure = `Token exchange failed: ${status}`;
  if (status === 400 && isRefusal(data)) throw new GrantRefusedError(failure);
  if (!isSuccess(status)) {
    throw new Error(failure, {
      cause: new GraphQLClientError({ headers: pickRetryHeaders(headers), status }),
    });
  }
  if (!isTokenResponse(data)) throw new Error('Invalid token exchange response.');
  return data;
}

const toSession = (response: TokenResponse, fallbackIdToken = '', fallbackRefreshToken = '') => ({
  accessToken: response.access_token,
  expiresAt: getServiceTime() + response.expires_in * 1000,
  idToken: response.id_token ?? fallbackIdToken,
  issuedAt: getServiceTime(),
  refreshToken: response.refresh_token ?? fallbackRefreshToken,
});

/** The login page's code, with the secrets of its sign-in. */
export type AuthorizationCode = { code: string; codeVerifier: string; nonce: string };

/** Exchanges the login page's code for a session. */
export async function exchangeAuthorizationCode({
  code,
  codeVerifier,
  nonce,
}: AuthorizationCode): Promise<CustomerAccountSession> {
  const { oauthClientId, oauthRedirectUri, shopDomain } = await getCustomerAccountConfig();
  const { token_endpoint } = await discoveryService.getOpenIdConfig(shopDomain);
  const form = {
    grant_type: 'authorization_code',
    client_id: oauthClientId,
    redirect_uri: oauthRedirectUri,
    code,
    code_verifier: codeVerifier,
  };
  // Safe to repeat: a used code is merely refused.
  const response = await exchangeTokens(token_endpoint, form, requestWithRetries);
  if (response.id_token === undefined) throw new Error('Token exchange response missing id_token.');
  await validateIdToken({ idToken: response.id_token, nonce });
  const session = toSession(response);
  if (!session.idToken || !session.refreshToken) {
    throw new Error('Token exchange response missing required id_token or refresh_token.');
  }
  // The shopper may have closed the login. The next one then ends this session first, or at least doesn't reuse it.
  if ((await getPkceTransaction())?.codeVerifier !== codeVerifier) {
    await setPendingLogout(session.idToken);
    throw new Error('The sign-in was given up.');
  }
  return session;
}

/** Renews the tokens and stores the new ones. Values that are missing in the response stay as they were. */
export async function refreshSession(refreshToken: string): Promise<CustomerAccountSession> {
  const { oauthClientId, shopDomain } = await getCustomerAccountConfig();
  const { token_endpoint } = await discoveryService.getOpenIdConfig(shopDomain);
  const stored = await getCustomerAccountSession();
  const form = { grant_type: 'refresh_token', client_id: oauthClientId, refresh_token: refreshToken };
  const response = await exchangeTokens(token_endpoint, form, request);
  // The old token is used up, so the new one is stored before anything else can fail.
  if (stored && response.refresh_token) {
    await setCustomerAccountSession({ ...stored, refreshToken: response.refresh_token });
  }
  if (!(response.id_token ?? stored?.idToken)) {
    throw new Error('No id_token available after refresh token exchange.');
  }
  if (response.id_token !== undefined) await validateIdToken({ idToken: response.id_token });
  const session = toSession(response, stored?.idToken, refreshToken);
  if (!session.idToken || !session.refreshToken) {
    throw new Error('No id_token or refresh token available after refresh token exchange.');
  }
  await setCustomerAccountSession(session);
  return session;
}
