import { runExclusiveAcrossBrowserTabs } from '@platform/device/browserTabs';
import { RENEWAL_GAP_MS } from '@/core/constants';
import { getServiceTime } from '@/core/dates/serviceTime';
import { g } from '@/core/guards/g';
import { logError } from '@/core/logging/console';
import { preferRenewedToken } from '@/core/session/preferRenewedToken';
import { duringSession, perSession, SessionOverError, startNewSession } from '@/core/session/session';
import { signOutRefusedCustomer } from '@/core/session/signOut';
import { ensureSingleFlight } from '@/core/utilities/ensureSingleFlight';
import { withTimeout } from '@/core/utilities/timing';
import { parseBase64UrlJson } from './base64Url';
import { CustomerAccountError, CustomerAccountErrorCode, GrantRefusedError } from './CustomerAccountError';
import { getCustomerAccountConfig } from './config';
import {
  IDENTITY_TIMEOUT_MS,
  PAYMENT_BUFFER_MS,
  PURCHASE_TOKEN_TIMEOUT_MS,
  TOKEN_REFRESH_BUFFER_MS,
} from './constants';
import {
  type CustomerAccountSession,
  getCustomerAccountSession,
  removeAllSessions,
  setCustomerAccountSession,
} from './storedSession';

/** The current sessions by shop. Copies are in the device's secure storage. */
const getSessions = perSession(() => new Map<string, CustomerAccountSession>());

const getCurrentShopDomain = async () => (await getCustomerAccountConfig()).shopDomain;

/** Access tokens that the shop has refused, though they seemed to be valid. */
const getRefusedTokens = perSession(() => new Set<string>());

/** Marks a refused token, so that it is renewed before its next use. */
export const markTokenRefused = (accessToken: string): unknown => getRefusedTokens().add(accessToken);

/** An issue date in the future means that the clock was set back, so the token may have expired. */
function isUsable({ accessToken, expiresAt, issuedAt = 0 }: CustomerAccountSession): boolean {
  const now = getServiceTime();
  return issuedAt <= now && now < expiresAt && !getRefusedTokens().has(accessToken);
}

const shouldRefresh = (session: CustomerAccountSession, bufferMs = TOKEN_REFRESH_BUFFER_MS): boolean =>
  !isUsable(session) || session.expiresAt <= getServiceTime() + bufferMs;

export async function hydrateCustomerAccountSession(): Promise<CustomerAccountSession | undefined> {
  const sessions = getSessions();
  const shopDomain = await getCurrentShopDomain();
  const session = await getCustomerAccountSession();
  if (session) sessions.set(shopDomain, session);
  else sessions.delete(shopDomain);
  return session;
}

async function readSession(): Promise<CustomerAccountSession | undefined> {
  const shopDomain = await getCurrentShopDomain();
  return getSessions().get(shopDomain) ?? hydrateCustomerAccountSession();
}

/**
 * Renews the session. If that fails, returns one that is still valid, such as another tab's. Only a refusal by the
 * service signs the customer out; after any other failure the next call tries again.
 */
async function refreshCustomerAccountSession(): Promise<CustomerAccountSession> {
  const sessions = getSessions();
  const shopDomain = await getCurrentShopDomain();
  // Another tab may have renewed the session, and each refresh token works only once.
  const session = (await getCustomerAccountSession()) ?? sessions.get(shopDomain);
  if (!session) {
    throw new CustomerAccountError(
      CustomerAccountErrorCode.AuthExpired,
      'No customer account session available for refresh.',
    );
  }
  try {
    const { refreshSession } = await duringSession(import('./tokens'));
    // All renewals are shared, and one of them may be for a payment.
    const expiresTooSoon = shouldRefresh(session, PAYMENT_BUFFER_MS);
    const renewed = expiresTooSoon ? await refreshSession(session.refreshToken) : session;
    sessions.set(shopDomain, renewed);
    return renewed;
  } catch (error) {
    // A renewal that failed halfway may have stored a newer token.
    const stored = (await getCustomerAccountSession()) ?? session;
    const isSameToken = stored.refreshToken === session.refreshToken;
    // A payment renews its token so early that a refusal can wait.
    const isRefused = error instanceof GrantRefusedError && isSameToken && shouldRefresh(stored);
    if (isRefused) await signOutRefusedCustomer();
    else sessions.set(shopDomain, stored);
    if (isRefused || !isUsable(stored)) throw error;
    logError(error);
    return stored;
  }
}

const getRenewal = perSession(() =>
  ensureSingleFlight(
    () =>
      duringSession(runExclusiveAcrossBrowserTabs('customer-account-renewal', refreshCustomerAccountSession)),
    {
      gapMs: RENEWAL_GAP_MS,
    },
  ),
);

/** Replaces an expired or refused token, with a timeout. A late response still counts: the old token is used up. */
async function replaceSession(): Promise<CustomerAccountSession> {
  try {
    const renewal = getRenewal()({ force: true });
    return await withTimeout(renewal, IDENTITY_TIMEOUT_MS, 'The identity service does not answer.');
  } catch (error) {
    if (error instanceof CustomerAccountError || error instanceof SessionOverError) throw error;
    throw new CustomerAccountError(
      CustomerAccountErrorCode.TokenRefreshFailed,
      'Failed to refresh customer account session.',
      error,
    );
  }
}

/** Returns a valid access token, or undefined without a session. Renews one that is about to expire if possible. */
export async function getValidCustomerAccountAccessToken(): Promise<string | undefined> {
  const session = await readSession();
  if (!session) return undefined;
  if (!isUsable(session)) return (await replaceSession()).accessToken;
  return (shouldRefresh(session) ? await preferRenewedToken(session, getRenewal()()) : session).accessToken;
}

/**
 * Renews a token that may expire during a payment, with a longer timeout than for other requests, and one retry. Leaves
 * an expired token to the next request, which replaces it.
 */
export async function renewForPayment(): Promise<void> {
  const session = await readSession();
  if (!session || !isUsable(session) || !shouldRefresh(session, PAYMENT_BUFFER_MS)) return;
  const renew = getRenewal();
  const expiresTooSoon = (renewed: CustomerAccountSession) => shouldRefresh(renewed, PAYMENT_BUFFER_MS);
  const renewal = renew().then((renewed) => (expiresTooSoon(renewed) ? renew({ force: true }) : renewed));
  await preferRenewedToken(session, renewal, PURCHASE_TOKEN_TIMEOUT_MS);
}

/** Returns whether the token is valid, but about to expire. */
export async function isTokenExpiringSoon(): Promise<boolean> {
  const session = await readSession();
  return session !== undefined && isUsable(session) && shouldRefresh(session);
}

const hasSubject = g.object({ sub: g.string() });

/** Returns the identity service's id of the customer, which is the same in every token. */
export async function getCustomerSubject(): Promise<string | undefined> {
  const session = await readSession();
  const [, payload = ''] = session?.idToken.split('.') ?? [];
  return parseBase64UrlJson(payload, hasSubject)?.sub;
}

export async function setCustomerAccountSessionState(session: CustomerAccountSession): Promise<void> {
  const sessions = getSessions();
  const shopDomain = await getCurrentShopDomain();
  await setCustomerAccountSession(session);
  sessions.set(shopDomain, session);
}

/** Ends the customer's session, and removes their tokens from the device. */
export async function clearCustomerAccountSessionState(): Promise<void> {
  startNewSession();
  await removeAllSessions();
}
