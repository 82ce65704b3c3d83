import { logError } from '@/core/logging/console';
import { ensureSingleFlight } from '@/core/singleFlight/ensureSingleFlight';
import { countSignOut, watchCustomer, watchSignOut } from '@/state/session/signOut/signOuts';
import {
  CustomerAccountError,
  CustomerAccountErrorCode,
  isCustomerAccountError,
} from './CustomerAccountError';
import { getCustomerAccountConfig } from './config';
import { TOKEN_REFRESH_BUFFER_MS } from './constants';
import {
  type CustomerAccountSession,
  getCustomerAccountSession,
  removeEverything,
  setCustomerAccountSession,
} from './sessionStorage';

/** The session in use, beside its copy among the device's secrets, by shop. */
const sessions = new Map<string, CustomerAccountSession>();

const getCurrentShopDomain = async () => (await getCustomerAccountConfig()).shopDomain;

const shouldRefresh = (expiresAt: number) => expiresAt <= Date.now() + TOKEN_REFRESH_BUFFER_MS;

/** Brings the session that the device keeps back into use. */
export async function hydrateCustomerAccountSession(): Promise<CustomerAccountSession | undefined> {
  const isHere = watchCustomer();
  const shopDomain = await getCurrentShopDomain();
  const session = await getCustomerAccountSession();
  if (!session || !isHere()) {
    sessions.delete(shopDomain);
    return undefined;
  }
  sessions.set(shopDomain, session);
  return session;
}

async function refreshCustomerAccountSession(): Promise<CustomerAccountSession> {
  const assertSignedIn = watchSignOut();
  const shopDomain = await getCurrentShopDomain();
  const session = sessions.get(shopDomain) ?? (await getCustomerAccountSession());
  if (!session) {
    throw new CustomerAccountError(
      CustomerAccountErrorCode.AuthExpired,
      'No customer account session available for refresh.',
    );
  }
  try {
    const [{ refreshSession }, { rebindCartId }] = await Promise.all([
      import('./tokens'),
      import('@/commerce/storefront/cart/storedCart'),
    ]);
    assertSignedIn();
    const renewed = await refreshSession(session.refreshToken);
    // The bag belongs to who holds the token.
    await rebindCartId(session.accessToken, renewed.accessToken).catch(logError);
    assertSignedIn();
    sessions.set(shopDomain, renewed);
    return renewed;
  } catch (error) {
    if (isCustomerAccountError(error)) throw error;
    throw new CustomerAccountError(
      CustomerAccountErrorCode.TokenRefreshFailed,
      'Failed to refresh customer account session.',
      error,
    );
  }
}

let refresh = ensureSingleFlight(refreshCustomerAccountSession);

/** A token that is good for some minutes more; nothing without a session. */
export async function getValidCustomerAccountAccessToken(): Promise<string | undefined> {
  const shopDomain = await getCurrentShopDomain();
  const session = sessions.get(shopDomain) ?? (await hydrateCustomerAccountSession());
  if (!session) return undefined;
  return (shouldRefresh(session.expiresAt) ? await refresh() : session).accessToken;
}

export async function setCustomerAccountSessionState(session: CustomerAccountSession): Promise<void> {
  const assertSignedIn = watchSignOut();
  const shopDomain = await getCurrentShopDomain();
  await setCustomerAccountSession(session, assertSignedIn);
  assertSignedIn();
  sessions.set(shopDomain, session);
}

/** Forgets the customer. A renewal that is under way ends without a result, and the next customer does not join it. */
export async function clearCustomerAccountSessionState(): Promise<void> {
  await removeEverything(() => {
    countSignOut();
    sessions.clear();
    refresh = ensureSingleFlight(refreshCustomerAccountSession);
  });
}
