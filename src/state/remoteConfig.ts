import {
  activate,
  fetchAndActivate,
  getBoolean,
  getString,
  onUpdate,
  setMinimumFetchInterval,
  setRemoteDefaults,
} from '@platform/vendors/remoteConfig';
import { ONE_HOUR_IN_MS } from '@/core/constants';
import { logSentryError } from '@/core/logging/crashReports';
import { setStoreFlag } from '@/core/store/flags';
import { type RemoteConfigRecord, remoteConfigDefaults } from '@/core/store/remoteConfigRecord';
import { ensureSingleFlight } from '@/core/utilities/ensureSingleFlight';
import { delay } from '@/core/utilities/timing';

/** The delay before a second fetch, since the first one after the start may have nothing to activate yet. */
const RETRY_DELAY_MS = 100;

async function setUp(): Promise<void> {
  await setRemoteDefaults(remoteConfigDefaults);
  await setMinimumFetchInterval(ONE_HOUR_IN_MS);
}

let ready: Promise<void> | undefined;

/** Returns the current values, or the defaults before the first fetch. */
const readRecord = (): RemoteConfigRecord => ({
  app_check_enforced: getBoolean('app_check_enforced'),
  discounts_enabled: getBoolean('discounts_enabled'),
  ea_subcollection_navigation_enabled: getBoolean('ea_subcollection_navigation_enabled'),
  mutex_enabled: getBoolean('mutex_enabled'),
  remote_config_fetched: true,
  rum_whitelist: getString('rum_whitelist'),
  sentry_exceptions_blacklist: getString('sentry_exceptions_blacklist'),
  show_pip_subcollections_carousel: getBoolean('show_pip_subcollections_carousel'),
  wishlist_enabled: getBoolean('wishlist_enabled'),
});

/** Fetches the values and writes them to the store. */
export const fetchAndSyncRemoteConfig = ensureSingleFlight(async () => {
  try {
    ready ??= setUp();
    await ready;
    if (!(await fetchAndActivate())) {
      await delay(RETRY_DELAY_MS);
      await fetchAndActivate();
    }
  } catch (error) {
    logSentryError(error, 'remote-config-fetch');
  }
  const record = readRecord();
  setStoreFlag('remoteConfig', record);
  return record;
});

/** Calls `onChange` when the values have changed. Returns the function that unsubscribes. */
export function remoteConfigListener(onChange: () => void): () => void {
  const activateValues = async () => {
    try {
      if (await activate()) onChange();
    } catch (error) {
      logSentryError(error, 'remote-config');
    }
  };
  return onUpdate(activateValues);
}
