import { getPosition } from '@platform/device/position';
import { ONE_MINUTE_IN_MS, ONE_SECOND_IN_MS } from '@/core/constants';
import { type Guarded, g } from '@/core/guards/g';
import { logError } from '@/core/logging/console';
import { logSentryError } from '@/core/logging/crashReports';
import { getSession } from '@/core/session/session';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValues, setStorageValues } from '@/core/storage/storage';
import { ensureSingleFlight } from '@/core/utilities/ensureSingleFlight';
import { delay, getAge } from '@/core/utilities/timing';
import { locationPermission, RESULTS } from '@/state/permissions/permissions';

/** Decimal degrees, as strings. */
type Coordinates = { latitude: string; longitude: string };

/** How long the device may take to find its location. */
const TIMEOUT_MS = 10 * ONE_SECOND_IN_MS;
/** How long a request waits for the first location if it doesn't need one. */
const OPTIONAL_TIMEOUT_MS = ONE_SECOND_IN_MS;
/** How long a location is cached: long enough for a mutation and the check of its outcome to send the same one. */
const CACHE_MS = TIMEOUT_MS;
/** How long to wait after a failure before trying again: another attempt would only delay the next request. */
const RETRY_DELAY_MS = ONE_MINUTE_IN_MS;
const { Latitude, Longitude } = AsyncStorageKeys;

const isPositionError = g.object({ message: g.string(), code: g.number() });

/** A failure of the location service, in a reportable form. */
class GeoLocationError extends Error {
  override readonly name = 'GeoLocationError';
  readonly code: number;

  constructor({ message, code }: Guarded<typeof isPositionError>) {
    super(message);
    this.code = code;
  }
}

async function getStoredCoordinates(): Promise<Coordinates | undefined> {
  const { [Latitude]: latitude, [Longitude]: longitude } = await getStorageValues(Latitude, Longitude);
  return latitude && longitude ? { latitude, longitude } : undefined;
}

type LocationResult = { at: number; coordinates?: Coordinates };

/** The last result; without coordinates if the device failed to find its location. */
let lastResult: LocationResult | undefined;

const isRecent = ({ at, coordinates }: LocationResult): boolean =>
  getAge(at) < (coordinates ? CACHE_MS : RETRY_DELAY_MS);

/** When the location was last requested, by `performance.now()`. */
let requestedAt = 0;

/** Requests the device's location. The requests of a newly opened tab share one response, or one failure. */
const requestLocation = ensureSingleFlight(async (): Promise<Coordinates | undefined> => {
  requestedAt = performance.now();
  const session = getSession();
  try {
    const { latitude, longitude } = await getPosition(TIMEOUT_MS);
    const coordinates = { latitude: String(latitude), longitude: String(longitude) };
    lastResult = { at: Date.now(), coordinates };
    // A sign-out removes the stored location, which must not come back.
    if (!session.isOver) {
      await setStorageValues({ [Latitude]: coordinates.latitude, [Longitude]: coordinates.longitude });
    }
    return coordinates;
  } catch (error) {
    lastResult = { at: Date.now() };
    if (!isPositionError(error)) {
      logSentryError(error, 'geolocation-native');
      return undefined;
    }
    logSentryError(new GeoLocationError(error), 'geolocation');
    throw error;
  }
});

/**
 * Returns the last known location, or the current one with `updateLocation`. Never asks for the permission. Returns
 * undefined without it, or if the first location takes too long and `updateLocation` is not set.
 */
export async function getCoordinates(updateLocation = false): Promise<Coordinates | undefined> {
  if ((await locationPermission.check()) !== RESULTS.GRANTED) return undefined;
  const stored = updateLocation ? undefined : await getStoredCoordinates();
  if (stored) return stored;
  if (lastResult && isRecent(lastResult)) return lastResult.coordinates;
  const coordinates = requestLocation();
  if (updateLocation) return coordinates;
  return Promise.race([
    coordinates,
    delay(requestedAt + OPTIONAL_TIMEOUT_MS - performance.now()).then(() => undefined),
  ]);
}

/** Returns whether the device can find its current location. */
export const canGetLocation = async (): Promise<boolean> =>
  Boolean(await getCoordinates(true).catch(logError));

/**
 * Finds the current location before a mutation is sent, so that this doesn't count towards the mutation's timeout. The
 * request then reuses it.
 */
export async function prefetchLocation(): Promise<void> {
  lastResult = undefined;
  await getCoordinates(true).catch(logError);
}
