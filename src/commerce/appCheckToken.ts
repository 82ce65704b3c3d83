import { parseBase64UrlJson } from '@/commerce/customer-account/base64Url';
import { ONE_HOUR_IN_MS, ONE_MINUTE_IN_MS, ONE_SECOND_IN_MS } from '@/core/constants';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { augmentError } from '@/core/logging/augmentError';
import { logSentryError } from '@/core/logging/crashReports';
import { appCheckInstance } from '@/core/network/appCheck';
import { getExpirationStorageValue, setExpirationStorageValue } from '@/core/storage/expiration';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { TimeoutError, withTimeout } from '@/core/utilities/timing';
import { store } from '@/state/store';

const KEY = AsyncStorageKeys.AppCheckToken;
/** How long a purchase waits for its token. */
const TIMEOUT_MS = 5 * ONE_SECOND_IN_MS;

/** How long purchases skip the token after a timeout: the service may be blocked permanently. */
const RETRY_AFTER_MS = 5 * ONE_MINUTE_IN_MS;

/** Time of the last timeout, by `performance.now()`. */
let timedOutAt = Number.NEGATIVE_INFINITY;

const isToken = g.string();
const hasLifetime = g.object({ exp: g.number(), iat: g.number() });

const MAX_USABLE_MS = 12 * ONE_HOUR_IN_MS;

/**
 * Returns how long to use a token, in milliseconds: half its lifetime, so that a slow checkout isn't refused. Compares
 * only the token's own times, since the phone's clock may be wrong.
 */
function getUsableTime(token: string): number {
  const claims = parseBase64UrlJson(token.split('.')[1] ?? '', hasLifetime);
  return claims ? Math.min(((claims.exp - claims.iat) * ONE_SECOND_IN_MS) / 2, MAX_USABLE_MS) : 0;
}

/** Requests and stores a token. One that arrives too late for this purchase is used for the next. */
async function requestToken(): Promise<string | null> {
  if (!appCheckInstance) throw new Error('App attestation is not set up.');
  const token = await appCheckInstance.getToken(true);
  if (token) await setExpirationStorageValue(KEY, token, getUsableTime(token));
  return token;
}

/**
 * Reads the stored token. Ignores one that would last longer than a new one: it was stored while the clock was ahead,
 * or by an earlier version, which kept tokens for twelve hours.
 */
async function readStoredToken(): Promise<string | undefined> {
  const stored = await getExpirationStorageValue(KEY);
  const token = validate(stored?.data, isToken);
  const remainingMs = Date.parse(String(stored?.expiresAt)) - Date.now();
  return token && remainingMs <= getUsableTime(token) ? token : undefined;
}

async function getOrRequestToken(isRequired: boolean): Promise<string | undefined> {
  const stored = await readStoredToken();
  if (stored) return stored;
  if (!isRequired && performance.now() - timedOutAt < RETRY_AFTER_MS) return undefined;
  const token = await withTimeout(requestToken(), TIMEOUT_MS, 'App attestation does not respond.').catch(
    (error) => {
      if (error instanceof TimeoutError) timedOutAt = performance.now();
      throw error;
    },
  );
  if (!token && isRequired) throw new Error(`Invalid checkout token. token: ${token}`);
  return token || undefined;
}

/**
 * Returns the token that proves to the checkout that a purchase comes from the real app. Throws only if purchases are
 * refused without one.
 */
export async function getAppCheckToken(): Promise<string | undefined> {
  const isRequired = store.getState().flags.remoteConfig.app_check_enforced;
  try {
    return await getOrRequestToken(isRequired);
  } catch (thrown) {
    const error = augmentError('Error fetching app check token.', thrown);
    logSentryError(error, 'app-check');
    if (isRequired) throw error;
    return undefined;
  }
}
