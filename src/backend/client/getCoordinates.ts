import { getPosition } from '@platform/device/position';
import { ONE_MINUTE_IN_MS, ONE_SECOND_IN_MS } from '@/core/constants';
import { GeoLocationError } from '@/core/enums/GeoLocationError';
import { g } from '@/core/guards/g';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { logError } from '@/core/logging/console';
import { logSentryError } from '@/core/logging/crashReports';
import { getSession } from '@/core/session/session';
import { ensureSingleFlight } from '@/core/singleFlight/ensureSingleFlight';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValues, setStorageValues } from '@/core/storage/storage';
import { delay, getAge } from '@/core/utilities/timing';
import { getLocationAccuracyPermission, locationPermission, RESULTS } from '@/state/permissions/permissions';

/** Degrees as decimal texts. */
type Coordinates = { latitude: string; longitude: string };

/** How long the device may take to find its location. */
const TIMEOUT_MS = 10 * ONE_SECOND_IN_MS;
/** The same for a request that doesn't need the location. */
const OPTIONAL_TIMEOUT_MS = ONE_SECOND_IN_MS;
/**
 * How long a location counts as current: long enough for a change and the check of its outcome to send the same one.
 */
const CURRENT_FOR_MS = TIMEOUT_MS;
/** How long the device is not queried after a failure, since it would only delay the next request too. */
const RETRY_AFTER_MS = ONE_MINUTE_IN_MS;
const { Latitude, Longitude } = AsyncStorageKeys;

const isPositionFailure = g.object({ message: g.string(), code: g.number() });

async function getStoredCoordinates(): Promise<Coordinates | undefined> {
  const { [Latitude]: latitude, [Longitude]: longitude } = await getStorageValues(Latitude, Longitude);
  return latitude && longitude ? { latitude, longitude } : undefined;
}

type Response = { at: number; place?: Coordinates };

/** The device's last response; without a location if it failed. */
let last: Response | undefined;

const isRecent = ({ at, place }: Response): boolean => getAge(at) < (place ? CURRENT_FOR_MS : RETRY_AFTER_MS);

/** When the device was last queried, by `performance.now()`. */
let askedAt = 0;

/** Requests the device's location. The requests of a newly opened tab share one response, or one failure. */
const locate = ensureSingleFlight(async (): Promise<Coordinates | undefined> => {
  askedAt = performance.now();
  const session = getSession();
  try {
    const { latitude, longitude } = await getPosition(TIMEOUT_MS);
    const place = { latitude: String(latitude), longitude: String(longitude) };
    last = { at: Date.now(), place };
    // A sign-out removes the stored location, which must not come back.
    if (!session.isOver) {
      await setStorageValues({ [Latitude]: place.latitude, [Longitude]: place.longitude });
    }
    return place;
  } catch (error) {
    last = { at: Date.now() };
    if (!isPositionFailure(error)) {
      logSentryError(error, 'geolocation-native');
      return undefined;
    }
    logSentryError(new GeoLocationError(error), 'geolocation');
    throw error;
  }
});

/**
 * Returns the last known location, or with `updateLocation` the current one; nothing without the permission, which it
 * doesn't request. A request without `updateLocation` has no location if the device is slow to find the first one.
 */
export async function getCoordinates(updateLocation = false): Promise<Coordinates | undefined> {
  if ((await locationPermission.check()) !== RESULTS.GRANTED) return undefined;
  const stored = updateLocation ? undefined : await getStoredCoordinates();
  if (stored) return stored;
  if (last && isRecent(last)) return last.place;
  if ((await getLocationAccuracyPermission()) === 'reduced') {
    logSentryBreadcrumb('Location permission not granted. Skipping getCurrentPosition.');
    return undefined;
  }
  const place = locate();
  if (updateLocation) return place;
  return Promise.race([
    place,
    delay(askedAt + OPTIONAL_TIMEOUT_MS - performance.now()).then(() => undefined),
  ]);
}

/** Returns whether the device can find its current location. */
export const isPlaceKnown = async (): Promise<boolean> => Boolean(await getCoordinates(true).catch(logError));

/**
 * Finds the location before a change is sent, since the shopper waits only seconds for the change itself. The request
 * then uses this location. With `updateLocation` the device is always queried again.
 */
export async function findPlace(updateLocation: boolean): Promise<void> {
  if (updateLocation) last = undefined;
  await getCoordinates(updateLocation).catch(logError);
}
