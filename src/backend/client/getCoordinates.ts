import { getPosition } from '@platform/position';
import { ONE_MINUTE_IN_MS, ONE_SECOND_IN_MS } from '@/core/constants';
import { GeoLocationError } from '@/core/enums/GeoLocationError';
import { g } from '@/core/guards/g';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { logSentryError } from '@/core/logging/crashReports';
import { ensureSingleFlight } from '@/core/singleFlight/ensureSingleFlight';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValues, setStorageValues } from '@/core/storage/storage';
import { getLocationAccuracyPermission, locationPermission, RESULTS } from '@/state/permissions/permissions';

/** In degrees, as decimal texts. */
type Coordinates = { latitude: string; longitude: string };

const TIMEOUT_MS = 10 * ONE_SECOND_IN_MS;
/** So long, a device that has failed would most likely only keep the next request waiting, too. */
const SPARED_MS = ONE_MINUTE_IN_MS;
const { Latitude, Longitude } = AsyncStorageKeys;

const isPositionFailure = g.object({ message: g.string(), code: g.number() });

async function getStoredCoordinates(): Promise<Coordinates | undefined> {
  const { [Latitude]: latitude, [Longitude]: longitude } = await getStorageValues(Latitude, Longitude);
  return latitude && longitude ? { latitude, longitude } : undefined;
}

const NEVER = Number.NEGATIVE_INFINITY;
let failedAt = NEVER;

/** A tab that opens sends several requests at once: they share one answer, or one failure. */
const locate = ensureSingleFlight(async (): Promise<Coordinates | undefined> => {
  try {
    const position = await getPosition(TIMEOUT_MS);
    failedAt = NEVER;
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
    failedAt = Date.now();
    throw error;
  }
});

/**
 * Where the device was last, or with "updateLocation" where it is now. Asks the shopper for nothing, and a device that has
 * just failed only when the place is needed.
 */
export async function getCoordinates(
  updateLocation = false,
  isNeeded = false,
): Promise<Coordinates | undefined> {
  const stored = updateLocation ? undefined : await getStoredCoordinates();
  if (stored) return stored;
  if (!isNeeded && Date.now() - failedAt < SPARED_MS) return undefined;
  if ((await getLocationAccuracyPermission()) === 'reduced') {
    logSentryBreadcrumb('Location permission not granted. Skipping getCurrentPosition.');
    return undefined;
  }
  return (await locationPermission.check()) === RESULTS.GRANTED ? locate() : getStoredCoordinates();
}
