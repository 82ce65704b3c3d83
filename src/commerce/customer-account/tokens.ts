import { type Guarded, g } from '@/core/guards/g';
import { watchSignOut } from '@/state/session/signOut/signOuts';
import { getCustomerAccountConfig } from './config';
import { AUTH_CLOCK_SKEW_MS, IDENTITY_TIMEOUT_MS } from './constants';
import { discoveryService } from './discoveryService';
import { isSuccess, request } from './request';
import {
  type CustomerAccountSession,
  getCustomerAccountSession,
  getPkceTransaction,
  removePkceTransaction,
  setCustomerAccountSession,
} from './sessionStorage';
import { validateIdToken } from './validateIdToken';

const isTokenAnswer = g.object({
  access_token: g.string(),
  expires_in: g.number(),
  id_token: g.string().optional(),
  refresh_token: g.string().optional(),
});
type TokenAnswer = Guarded<typeof isTokenAnswer>;

async function exchangeTokens(
  tokenEndpoint: string,
  form: Readonly<Record<string, string>>,
): Promise<TokenAnswer> {
  const { status, data } = await request({
    method: 'POST',
    url: tokenEndpoint,
    data: new URLSearchParams(form).toString(),
    headers: { Accept: 'application/json', 'Content-Type': 'application/x-www-form-urlencoded' },
    timeout: IDENTITY_TIMEOUT_MS,
  });
  if (!isSuccess(status)) throw new Error(`Token exchange failed: ${status}`);
  if (!isTokenAnswer(data)) throw new Error('Invalid token exchange response.');
  return data;
}

const toSession = (answer: TokenAnswer, fallbackIdToken = '', fallbackRefreshToken = '') => ({
  accessToken: answer.access_token,
  expiresAt: Date.now() + answer.expires_in * 1000,
  idToken: answer.id_token ?? fallbackIdToken,
  refreshToken: answer.refresh_token ?? fallbackRefreshToken,
});

/** Turns the code that the login page gave into a session, and keeps it. */
export async function exchangeAuthorizationCode({
  code,
  codeVerifier,
}: {
  code: string;
  codeVerifier: string;
}): Promise<CustomerAccountSession> {
  const assertSignedIn = watchSignOut();
  const { oauthClientId, oauthRedirectUri, shopDomain } = await getCustomerAccountConfig();
  const { token_endpoint } = await discoveryService.getOpenIdConfig(shopDomain);
  const answer = await exchangeTokens(token_endpoint, {
    grant_type: 'authorization_code',
    client_id: oauthClientId,
    redirect_uri: oauthRedirectUri,
    code,
    code_verifier: codeVerifier,
  });
  const transaction = await getPkceTransaction();
  if (!transaction) throw new Error('Missing PKCE transaction for ID token validation.');
  if (answer.id_token === undefined) throw new Error('Token exchange response missing id_token.');
  await validateIdToken({ idToken: answer.id_token, nonce: transaction.nonce });
  const session = toSession(answer);
  if (!session.idToken || !session.refreshToken) {
    throw new Error('Token exchange response missing required id_token or refresh_token.');
  }
  await setCustomerAccountSession(session, assertSignedIn);
  await removePkceTransaction();
  return session;
}

/** Renews the tokens, and keeps the new ones. What the answer leaves out stays as it was. */
export async function refreshSession(refreshToken: string): Promise<CustomerAccountSession> {
  const assertSignedIn = watchSignOut();
  const { oauthClientId, shopDomain } = await getCustomerAccountConfig();
  const { token_endpoint } = await discoveryService.getOpenIdConfig(shopDomain);
  const stored = await getCustomerAccountSession();
  const answer = await exchangeTokens(token_endpoint, {
    grant_type: 'refresh_token',
    client_id: oauthClientId,
    refresh_token: refreshToken,
  });
  if (!(answer.id_token ?? stored?.idToken)) {
    throw new Error('No id_token available after refresh token exchange.');
  }
  if (answer.id_token !== undefined) await validateIdToken({ idToken: answer.id_token });
  const session = toSession(answer, stored?.idToken, refreshToken);
  if (!session.idToken || !session.refreshToken) {
    throw new Error('No id_token or refresh token available after refresh token exchange.');
  }
  await setCustomerAccountSession(session, assertSignedIn);
  return session;
}

export const isSessionExpired = (expiresAt: number): boolean => expiresAt <= Date.now() + AUTH_CLOCK_SKEW_MS;
