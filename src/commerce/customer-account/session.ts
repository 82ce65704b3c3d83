import { takeTurns, tellTabs } from '@platform/tabs';
import { g } from '@/core/guards/g';
import { changeSession, during, perSession, SessionOver } from '@/core/session/session';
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
import { IDENTITY_TIMEOUT_MS, TOKEN_REFRESH_BUFFER_MS } from './constants';
import {
  type CustomerAccountSession,
  getCustomerAccountSession,
  removeEverything,
  setCustomerAccountSession,
} from './sessionStorage';
import { parseBase64UrlJson } from './tokenPart';

/** The session in use, beside its copy among the device's secrets, by shop. */
const getSessions = perSession(() => new Map<string, CustomerAccountSession>());

const getCurrentShopDomain = async () => (await getCustomerAccountConfig()).shopDomain;

const shouldRefresh = (expiresAt: number) => expiresAt <= Date.now() + TOKEN_REFRESH_BUFFER_MS;

/** Brings the session that the device keeps back into use. */
export async function hydrateCustomerAccountSession(): Promise<CustomerAccountSession | undefined> {
  const sessions = getSessions();
  const shopDomain = await getCurrentShopDomain();
  const session = await getCustomerAccountSession();
  if (session) sessions.set(shopDomain, session);
  else sessions.delete(shopDomain);
  return session;
}

/** Only the service's refusal signs the customer out. After any other failure the next caller tries again. */
async function refreshCustomerAccountSession(): Promise<CustomerAccountSession> {
  const sessions = getSessions();
  const shopDomain = await getCurrentShopDomain();
  // Another tab may have renewed it meanwhile, and each token is good for one renewal.
  const session = (await getCustomerAccountSession()) ?? sessions.get(shopDomain);
  if (!session) {
    throw new CustomerAccountError(
      CustomerAccountErrorCode.AuthExpired,
      'No customer account session available for refresh.',
    );
  }
  try {
    const { refreshSession } = await during(import('./tokens'));
    const renewed = shouldRefresh(session.expiresAt) ? await refreshSession(session.refreshToken) : session;
    sessions.set(shopDomain, renewed);
    return renewed;
  } catch (error) {
    // A renewal that got half way has left there the token to go on with.
    const stored = (await getCustomerAccountSession()) ?? session;
    const isLast = stored.refreshToken === session.refreshToken;
    if (error instanceof GrantRefused && isLast) await signOutRefused();
    else sessions.set(shopDomain, stored);
    throw error;
  }
}

const getRefresh = perSession(() =>
  ensureSingleFlight(() => during(takeTurns('customer-account-renewal', refreshCustomerAccountSession))),
);

/** A service that takes too long is no longer waited for. Its answer still counts when it comes: the old token is spent. */
async function refresh(): Promise<CustomerAccountSession> {
  try {
    return await withTimeout(getRefresh()(), IDENTITY_TIMEOUT_MS, 'The identity service does not answer.');
  } catch (error) {
    if (isCustomerAccountError(error) || error instanceof SessionOver) throw error;
    throw new CustomerAccountError(
      CustomerAccountErrorCode.TokenRefreshFailed,
      'Failed to refresh customer account session.',
      error,
    );
  }
}

/** A token that is good for some minutes more; nothing without a session. */
export async function getValidCustomerAccountAccessToken(): Promise<string | undefined> {
  const shopDomain = await getCurrentShopDomain();
  const session = getSessions().get(shopDomain) ?? (await hydrateCustomerAccountSession());
  if (!session) return undefined;
  return (shouldRefresh(session.expiresAt) ? await refresh() : session).accessToken;
}

const hasSubject = g.object({ sub: g.string() });

/** What the identity service calls the customer: it stays the same, whatever token they hold. */
export async function getCustomerSubject(): Promise<string | undefined> {
  const shopDomain = await getCurrentShopDomain();
  const session = getSessions().get(shopDomain) ?? (await hydrateCustomerAccountSession());
  const [, payload = ''] = session?.idToken.split('.') ?? [];
  return parseBase64UrlJson(payload, hasSubject)?.sub;
}

export async function setCustomerAccountSessionState(session: CustomerAccountSession): Promise<void> {
  const sessions = getSessions();
  const shopDomain = await getCurrentShopDomain();
  await setCustomerAccountSession(session);
  sessions.set(shopDomain, session);
}

/** Forgets the customer, and tells whether there was one. */
export async function clearCustomerAccountSessionState(): Promise<boolean> {
  changeSession();
  const wasSignedIn = await removeEverything();
  if (wasSignedIn) tellTabs();
  return wasSignedIn;
}
