import { runExclusiveAcrossTabs } from '@platform/device/tabs';
import { RENEWAL_GAP_MS } from '@/core/constants';
import { getServiceTime } from '@/core/dates/serviceTime';
import { g } from '@/core/guards/g';
import { logError } from '@/core/logging/console';
import { renewEarly } from '@/core/session/renewEarly';
import { changeSession, duringSession, perSession, SessionOver } from '@/core/session/session';
import { signOutRefused } from '@/core/session/signOut';
import { ensureSingleFlight } from '@/core/singleFlight/ensureSingleFlight';
import { withTimeout } from '@/core/utilities/timing';
import {
  CustomerAccountError,
  CustomerAccountErrorCode,
  GrantRefused,
  isCustomerAccountError,
} from './CustomerAccountError';
import { getCustomerAccountConfig } from './config';
import {
  IDENTITY_TIMEOUT_MS,
  PAYMENT_BUFFER_MS,
  SALE_TIMEOUT_MS,
  TOKEN_REFRESH_BUFFER_MS,
} from './constants';
import {
  type CustomerAccountSession,
  getCustomerAccountSession,
  removeEverything,
  setCustomerAccountSession,
} from './sessionStorage';
import { parseBase64UrlJson } from './tokenPart';

/** The current sessions by shop. Copies are in the device's secure storage. */
const getSessions = perSession(() => new Map<string, CustomerAccountSession>());

const getCurrentShopDomain = async () => (await getCustomerAccountConfig()).shopDomain;

/** Access tokens that the shop has refused, though they seemed to be valid. */
const getRefused = perSession(() => new Set<string>());

/** Marks a refused token, so that it is renewed before its next use. */
export const noteRefusedToken = (accessToken: string): unknown => getRefused().add(accessToken);

/** A token from the future was issued before the clock was set back, and may have expired long ago. */
function isGood({ accessToken, expiresAt, issuedAt = 0 }: CustomerAccountSession): boolean {
  const now = getServiceTime();
  return issuedAt <= now && now < expiresAt && !getRefused().has(accessToken);
}

const shouldRefresh = (session: CustomerAccountSession, bufferMs = TOKEN_REFRESH_BUFFER_MS): boolean =>
  !isGood(session) || session.expiresAt <= getServiceTime() + bufferMs;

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
 * Renews the session. If that fails, returns a token that is still valid, such as another tab's. Only a refusal by the
 * service signs the customer out; after any other failure the next call tries again.
 */
async function refreshCustomerAccountSession(): Promise<CustomerAccountSession> {
  const sessions = getSessions();
  const shopDomain = await getCurrentShopDomain();
  // Another tab may have renewed the session meanwhile, and each refresh token works only once.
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
    const isShort = shouldRefresh(session, PAYMENT_BUFFER_MS);
    const renewed = isShort ? await refreshSession(session.refreshToken) : session;
    sessions.set(shopDomain, renewed);
    return renewed;
  } catch (error) {
    // A renewal that failed halfway may have stored a newer token.
    const stored = (await getCustomerAccountSession()) ?? session;
    const isLast = stored.refreshToken === session.refreshToken;
    // A payment renews its token so early that a refusal can wait.
    const isRefused = error instanceof GrantRefused && isLast && shouldRefresh(stored);
    if (isRefused) await signOutRefused();
    else sessions.set(shopDomain, stored);
    if (isRefused || !isGood(stored)) throw error;
    logError(error);
    return stored;
  }
}

const getRenewal = perSession(() =>
  ensureSingleFlight(
    () => duringSession(runExclusiveAcrossTabs('customer-account-renewal', refreshCustomerAccountSession)),
    {
      gapMs: RENEWAL_GAP_MS,
    },
  ),
);

/** Replaces an expired or refused token, with a timeout. A late response still counts: the old token is used up. */
async function replace(): Promise<CustomerAccountSession> {
  try {
    const renewal = getRenewal()({ force: true });
    return await withTimeout(renewal, IDENTITY_TIMEOUT_MS, 'The identity service does not answer.');
  } catch (error) {
    if (isCustomerAccountError(error) || error instanceof SessionOver) throw error;
    throw new CustomerAccountError(
      CustomerAccountErrorCode.TokenRefreshFailed,
      'Failed to refresh customer account session.',
      error,
    );
  }
}

/** Returns a valid access token; nothing without a session. Renews one that is about to expire if possible. */
export async function getValidCustomerAccountAccessToken(): Promise<string | undefined> {
  const session = await readSession();
  if (!session) return undefined;
  if (!isGood(session)) return (await replace()).accessToken;
  return (shouldRefresh(session) ? await renewEarly(session, getRenewal()()) : session).accessToken;
}

/**
 * Renews a token that may expire during a payment, with a longer timeout than for other requests, and one retry. Leaves
 * an expired token to the next request, which replaces it.
 */
export async function renewForPayment(): Promise<void> {
  const session = await readSession();
  if (!session || !isGood(session) || !shouldRefresh(session, PAYMENT_BUFFER_MS)) return;
  const renew = getRenewal();
  const isShort = (given: CustomerAccountSession) => shouldRefresh(given, PAYMENT_BUFFER_MS);
  const renewal = renew().then((given) => (isShort(given) ? renew({ force: true }) : given));
  await renewEarly(session, renewal, SALE_TIMEOUT_MS);
}

/** Returns when the token expires; nothing without a session. */
export const getTokenEnd = async (): Promise<number | undefined> => (await readSession())?.expiresAt;

/** Returns whether the token is valid, but about to expire. */
export async function endsSoon(): Promise<boolean> {
  const session = await readSession();
  return session !== undefined && isGood(session) && shouldRefresh(session);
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

/** Removes the session, and returns whether there was one. */
export async function clearCustomerAccountSessionState(): Promise<boolean> {
  changeSession();
  return removeEverything();
}
