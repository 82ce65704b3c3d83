import { env } from '@framework/env/env';
import * as service from '@platform/vendors/geofencing';
import { augmentError } from '@/core/logging/augmentError';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { logError } from '@/core/logging/console';
import { logSentryError } from '@/core/logging/crashReports';
import { ensureSingleFlight } from '@/core/utilities/ensureSingleFlight';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { locationPermission, onPermissionGranted, RESULTS } from '@/state/permissions/permissions';

/* Starts and stops the geofencing service, which reports when the shopper enters or leaves a store. */

/** Runs one of the service's operations. Reports a failure, and rethrows it. */
async function runOperation(
  operation: () => Promise<void>,
  toError: (reason: unknown) => unknown,
): Promise<void> {
  try {
    await operation();
  } catch (reason) {
    const error = toError(reason);
    logSentryError(error, 'bluedot');
    throw error;
  }
}

export const initBluedot = ensureSingleFlight(async () => {
  const isStarted = await service.isInitialized();
  if (!isStarted) {
    await runOperation(
      () => service.initialize(env.bluedot.projectId),
      (reason) => augmentError('Error starting bluedot.', reason),
    );
  }
  logSentryBreadcrumb(isStarted ? 'Bluedot has already started.' : 'Bluedot started.');
});

/** Returns whether the app may know the exact location. The service refuses an approximate one. */
const hasExactLocation = async () => (await locationPermission.check()) === RESULTS.GRANTED;

/** Starts monitoring stores, if the app may know the exact location. */
export const startGeoTriggering = ensureSingleFlight(async () => {
  await initBluedot();
  if (!(await hasExactLocation())) {
    logSentryBreadcrumb('Error starting GeoTriggering, precise location permission not granted.');
    return;
  }
  if (await service.isGeoTriggeringRunning()) {
    logSentryBreadcrumb('GeoTriggering has already started.');
    return;
  }
  await runOperation(service.startGeoTriggering, (reason) =>
    augmentError('Error starting GeoTrigerring.', reason),
  );
  logSentryBreadcrumb('GeoTriggering started.');
});

/** Starts monitoring as soon as the shopper allows it. */
export const startGeoTriggeringOnceAllowed = (): Promise<void> =>
  onPermissionGranted(locationPermission, () => void startGeoTriggering().catch(logError));

export const stopGeoTriggering = ensureSingleFlight(async () => {
  if (!(await service.isGeoTriggeringRunning())) return;
  await runOperation(service.stopGeoTriggering, () => new Error('Error stopping GeoTrigerring.'));
  logSentryBreadcrumb('GeoTriggering stopped.');
});

/** Restarts the service, so that it reports the shopper's current zone. */
export const restartGeoTriggering = ensureSingleFlight(async () => {
  await stopGeoTriggering();
  await startGeoTriggering();
});

/** Adds this customer to everything that the service reports from now on. */
export function setBluedotMetadata({
  id,
  totalLoyaltyPoints,
}: Pick<VoskCustomer, 'id' | 'totalLoyaltyPoints'>) {
  const metadata = { metaCustomerId: id, totalLoyaltyPoints: String(totalLoyaltyPoints ?? 0) };
  service.setEventMetadata(metadata).catch(logError);
  logSentryBreadcrumb('Bluedot metadata set.', { data: metadata });
}

/** Removes the customer from everything that the service reports from now on. */
export const clearBluedotMetadata = (): Promise<void> => service.setEventMetadata({});
