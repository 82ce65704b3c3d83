import { parseBase64UrlJson } from '@/commerce/customer-account/tokenPart';
import { ONE_MINUTE_IN_MS, ONE_SECOND_IN_MS } from '@/core/constants';
import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { augmentError } from '@/core/logging/augmentError';
import { logSentryError } from '@/core/logging/crashReports';
import { appCheckInstance } from '@/core/network/appCheck';
import { getExpirationStorageValues, setExpirationStorageValue } from '@/core/storage/expiration';
import { AsyncStorageKeys } from '@/core/storage/keys';
import type { FlagStore } from '@/core/store/storeHandle';
import { TimeoutError, withTimeout } from '@/core/utilities/timing';

const KEY = AsyncStorageKeys.AppCheckToken;
/** How long a purchase waits for its token. */
const TIMEOUT_MS = 5 * ONE_SECOND_IN_MS;

/**
 * Once the service has given no response, purchases do without a token for so long: something may block it for good.
 */
const RETRY_AFTER_MS = 5 * ONE_MINUTE_IN_MS;

/** When the service was last waited for in vain, by `performance.now()`. */
let silentAt = Number.NEGATIVE_INFINITY;

type ConfigStore = Pick<FlagStore, 'getState'>;

let store: ConfigStore | undefined;

/** Gives access to the switch that says whether purchases need a token. */
export function injectStoreToAppCheck(given: ConfigStore): void {
  store = given;
}

const isToken = g.string();
const hasLifetime = g.object({ exp: g.number(), iat: g.number() });

const LONGEST_MINUTES = 12 * 60;

/**
 * How long a token is used: for half of its lifetime, so that a shopper who takes their time at the checkout isn't
 * refused. The phone's clock may be wrong, so only the difference between the token's times counts.
 */
function getMinutes(token: string): number {
  const claims = parseBase64UrlJson(token.split('.')[1] ?? '', hasLifetime);
  return claims ? Math.min((claims.exp - claims.iat) / 60 / 2, LONGEST_MINUTES) : 0;
}

/** Requests a token and stores it. One that arrives too late for this purchase is used for the next. */
async function requestToken(): Promise<string | null> {
  if (!appCheckInstance) throw new Error('App attestation is not set up.');
  const token = await appCheckInstance.getToken(true);
  if (token) await setExpirationStorageValue(KEY, token, [getMinutes(token), 'minutes']);
  return token;
}

/**
 * Reads the stored token. One that would still be used for longer than a new one is left out: it came while the clock was
 * ahead, or from an earlier version, which kept each for twelve hours.
 */
async function readStoredToken(): Promise<string | undefined> {
  const { [KEY]: stored } = await getExpirationStorageValues(KEY);
  const token = parseJSON(stored?.data, isToken, { ignoreError: true });
  const left = Date.parse(String(stored?.expiresAt)) - Date.now();
  return token && left <= getMinutes(token) * ONE_MINUTE_IN_MS ? token : undefined;
}

async function readToken(isRequired: boolean): Promise<string | undefined> {
  const stored = await readStoredToken();
  if (stored) return stored;
  if (!isRequired && performance.now() - silentAt < RETRY_AFTER_MS) return undefined;
  const token = await withTimeout(requestToken(), TIMEOUT_MS, 'App attestation gives no answer.').catch(
    (error) => {
      if (error instanceof TimeoutError) silentAt = performance.now();
      throw error;
    },
  );
  if (!token && isRequired) throw new Error(`Invalid checkout token. token: ${token}`);
  return token || undefined;
}

/**
 * The token that proves to the checkout that a purchase comes from the real app. Fails only if purchases are refused
 * without one.
 */
export async function getAppCheckToken(): Promise<string | undefined> {
  const isRequired = store?.getState().flags.remoteConfig.app_check_enforced ?? false;
  try {
    return await readToken(isRequired);
  } catch (thrown) {
    const error = augmentError('Error fetching app check token.', thrown);
    logSentryError(error, 'app-check');
    if (isRequired) throw error;
    return undefined;
  }
}
