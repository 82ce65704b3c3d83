import { fetchCustomer, getOAuthAccessToken } from '@/commerce/customer-account/customerAccount';
import { getValidCustomerAccountAccessToken, markTokenRefused } from '@/commerce/customer-account/session';
import type { WithinTimeout } from '@/core/changes/queueChange';
import { ONE_MINUTE_IN_MS, RENEWAL_GAP_MS } from '@/core/constants';
import { getServiceTime } from '@/core/dates/serviceTime';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { logError } from '@/core/logging/console';
import { preferRenewedToken } from '@/core/session/preferRenewedToken';
import { duringSession, perSession, SessionOverError } from '@/core/session/session';
import { signOutRefusedCustomer } from '@/core/session/signOut';
import { ensureSingleFlight } from '@/core/utilities/ensureSingleFlight';
import { getCustomerId, readVoskTokens, setCustomerId, storeVoskTokens } from './secureItems';
import { areCredentialsInvalid, requestRenewal, requestToken, type UsableToken } from './tokenRequests';

/*
 * The access and refresh tokens for the loyalty back-end. Only a refusal signs the customer out. If the back-end can't
 * be reached, the request that needs a token fails, and the next one tries again.
 */

/** Tokens are renewed a little early, since requests take time. */
const RENEWAL_MARGIN_MS = 5 * ONE_MINUTE_IN_MS;

/** Returns whether a token expires within this time. An invalid date never expires. */
const isExpiring = (date: string, margin = RENEWAL_MARGIN_MS): boolean =>
  getServiceTime() >= Date.parse(date) - margin;

/**
 * Requests tokens for a customer who has signed in at the shop. Returns undefined if the back-end refuses them, even
 * with a renewed token from the shop.
 */
export async function createVoskAccessToken(
  oauthAccessToken: string,
  shopifyCustomerId: string,
  isRenewed = false,
): Promise<UsableToken | undefined> {
  logSentryBreadcrumb('Creating Vosk access token.');
  let token: UsableToken | undefined;
  try {
    token = await duringSession(requestToken(shopifyCustomerId, oauthAccessToken));
  } catch (error) {
    if (!areCredentialsInvalid(error)) throw error;
    markTokenRefused(oauthAccessToken);
    const renewed = isRenewed ? undefined : await getValidCustomerAccountAccessToken();
    if (renewed) return createVoskAccessToken(renewed, shopifyCustomerId, true);
    // A customer who has never got tokens is not a member, and would be refused again after another sign-in.
    await signOutRefusedCustomer((await readVoskTokens()) ? 'session' : 'membership');
    return undefined;
  }
  if (!token) throw new Error('Error creating token.');
  storeVoskTokens(token).catch(logError);
  logSentryBreadcrumb('Created Vosk access token.');
  return token;
}

/** Requests new tokens with the customer's session at the shop. */
async function createTokenFromShopSession(): Promise<UsableToken> {
  const oauthAccessToken = await getOAuthAccessToken();
  let customerId = await getCustomerId();
  if (!customerId) {
    customerId = (await fetchCustomer()).customer.id;
    await setCustomerId(customerId);
  }
  const token = await createVoskAccessToken(oauthAccessToken, customerId);
  if (!token) throw new SessionOverError();
  return token;
}

async function renew(): Promise<UsableToken> {
  const [customerId, tokens] = [await getCustomerId(), await readVoskTokens()];
  if (!customerId || !tokens || isExpiring(tokens.refreshExpiresAt)) return createTokenFromShopSession();
  logSentryBreadcrumb('Refreshing Vosk access token.');
  try {
    const token = await duringSession(requestRenewal(customerId, tokens.refreshToken));
    if (!token) throw new Error('Error refreshing token.');
    storeVoskTokens(token).catch(logError);
    logSentryBreadcrumb('Refreshed Vosk access token.');
    return token;
  } catch (error) {
    // A refresh token works only once, and the response to the last renewal may have been lost.
    if (!areCredentialsInvalid(error)) throw error;
    logError(error);
    return createTokenFromShopSession();
  }
}

const getRenewal = perSession(() => ensureSingleFlight(renew, { gapMs: RENEWAL_GAP_MS }));

/** Renews the tokens, once for simultaneous callers. With `force`, doesn't reuse the last renewal's tokens. */
export const refreshVoskAccessToken = (options?: { force: boolean }): Promise<UsableToken> =>
  getRenewal()(options);

/**
 * Returns the token for the next request, and first renews one that was refused or is about to expire. For guests it is
 * empty.
 */
export async function getAccessToken(refusedToken?: string): Promise<string> {
  const tokens = await readVoskTokens();
  if (!tokens && !(await getValidCustomerAccountAccessToken())) return '';
  if (!tokens || tokens.accessToken === refusedToken || isExpiring(tokens.expiresAt, 0)) {
    return (await refreshVoskAccessToken({ force: tokens !== undefined })).accessToken;
  }
  const token = isExpiring(tokens.expiresAt)
    ? await preferRenewedToken<UsableToken>(tokens, refreshVoskAccessToken())
    : tokens;
  return token.accessToken;
}

/**
 * Renews the member's token before a change, if it is about to expire. If that fails, the change has not been sent yet,
 * and its request renews the token again.
 */
export const renewToken = (withinTimeout: WithinTimeout): Promise<unknown> =>
  withinTimeout(getAccessToken().catch(logError));
