import { ONE_SECOND_IN_MS } from '@/core/constants';
import { g } from '@/core/guards/g';
import { augmentError } from '@/core/logging/augmentError';
import { logSentryError } from '@/core/logging/crashReports';
import { appCheckInstance } from '@/core/network/attestation';
import { getExpirationStorageValue, setExpirationStorageValue } from '@/core/storage/expiration';
import { AsyncStorageKeys } from '@/core/storage/keys';
import type { FlagStore } from '@/core/store/storeHandle';
import { withTimeout } from '@/core/utilities/timing';

const KEY = AsyncStorageKeys.AppCheckToken;
/** A shopper waits for the proof each time that one is needed. */
const PATIENCE_MS = 5 * ONE_SECOND_IN_MS;

type ConfigStore = Pick<FlagStore, 'getState'>;

let store: ConfigStore | undefined;

/** Hands in the switch that decides whether a purchase needs proof that it comes from the real app. */
export function injectStoreToAppCheck(given: ConfigStore): void {
  store = given;
}

const isToken = g.string();

/** A token that comes too late for one purchase serves the next. */
async function requestToken(): Promise<string | null> {
  if (!appCheckInstance) throw new Error('App attestation is not set up.');
  const token = await appCheckInstance.getToken(true);
  if (token) await setExpirationStorageValue(KEY, token, [12, 'hours']);
  return token;
}

async function readToken(isRequired: boolean): Promise<string | undefined> {
  const stored = await getExpirationStorageValue(KEY);
  if (isToken(stored) && stored) return stored;
  const token = await withTimeout(requestToken(), PATIENCE_MS, 'App attestation gives no answer.');
  if (!token && isRequired) throw new Error(`Invalid checkout token. token: ${token}`);
  return token || undefined;
}

/** The proof for the checkout. Fails only while purchases are refused without it. */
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
