import { getPosition } from '@platform/position';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { GeoLocationError } from '@/core/enums/GeoLocationError';
import { g } from '@/core/guards/g';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { logSentryError } from '@/core/logging/crashReports';
import { ensureSingleFlight } from '@/core/singleFlight/ensureSingleFlight';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValues, setStorageValues } from '@/core/storage/storage';
import { setStoreFlag } from '@/core/store/flags';
import { getLocationAccuracyPermission, locationPermission, RESULTS } from '@/state/permissions/permissions';
import { getAppStore } from './appStore';

/** In degrees, as decimal texts. */
type Coordinates = { latitude: string; longitude: string };

const TIMEOUT_MS = 10 * ONE_SECOND_IN_MS;
const { Latitude, Longitude } = AsyncStorageKeys;

const isPositionFailure = g.object({ message: g.string(), code: g.number() });

async function getStoredCoordinates(): Promise<Coordinates | undefined> {
  const { [Latitude]: latitude, [Longitude]: longitude } = await getStorageValues(Latitude, Longitude);
  return latitude && longitude ? { latitude, longitude } : undefined;
}

/** A tab that opens sends several requests at once: they share one answer, or one failure. */
const locate = ensureSingleFlight(async (): Promise<Coordinates | undefined> => {
  try {
    const position = await getPosition(TIMEOUT_MS);
    const latitude = String(position.latitude);
    const longitude = String(position.longitude);
    await setStorageValues({ [Latitude]: latitude, [Longitude]: longitude });
    return { latitude, longitude };
  } catch (error) {
    if (!isPositionFailure(error)) {
      logSentryError(error, 'geolocation-native');
      return undefined;
    }
    logSentryError(new GeoLocationError(error), 'geolocation');
    const store = getAppStore();
    // The next request would wait for the same failure.
    if (store) setStoreFlag(store.dispatch, 'skipGetCoordinates', true);
    throw error;
  }
});

/** Where the device was last, or with "updateLocation" where it is now. Asks the shopper for nothing. */
export async function getCoordinates(updateLocation = false): Promise<Coordinates | undefined> {
  const stored = updateLocation ? undefined : await getStoredCoordinates();
  if (stored) return stored;
  if (getAppStore()?.getState().flags.skipGetCoordinates) return undefined;
  if ((await getLocationAccuracyPermission()) === 'reduced') {
    logSentryBreadcrumb('Location permission not granted. Skipping getCurrentPosition.');
    return undefined;
  }
  return (await locationPermission.check()) === RESULTS.GRANTED ? locate() : getStoredCoordinates();
}
