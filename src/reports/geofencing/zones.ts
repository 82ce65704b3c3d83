import { onZone } from '@platform/vendors/geofencing';
import { isInternalBuild, ONE_DAY_IN_MS, ONE_MINUTE_IN_MS } from '@/core/constants';
import { g } from '@/core/guards/g';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { logError } from '@/core/logging/console';
import { setExpirationStorageValue } from '@/core/storage/expiration';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue } from '@/core/storage/storage';
import { setStoreFlag } from '@/core/store/flags';
import { getStoreHandle, type ZoneInfo } from '@/core/store/zoneInfo';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { getStoredZone, isZone, restoreZone, runZoneTask } from './storedZone';

/* Follows the shopper into stores and out of them. */

const hasZone = g.object({ zoneInfo: isZone });

const queueZoneTask = (task: () => Promise<void>): void => void runZoneTask(task).catch(logError);

const setZoneFlag = (zone: ZoneInfo | undefined): void => setStoreFlag('lastZoneInfo', zone);

/** Stores the zone for a limited time, since the service does not notice every exit. */
async function storeZone(zone: ZoneInfo): Promise<void> {
  const lifetimeMs = isInternalBuild ? ONE_DAY_IN_MS : 75 * ONE_MINUTE_IN_MS;
  await setExpirationStorageValue(AsyncStorageKeys.LastZoneInfo, zone, lifetimeMs);
}

async function clearZone(id?: string): Promise<void> {
  if (!id || (await getStoredZone())?.ID !== id) return;
  setZoneFlag(undefined);
  await deleteStorageValue(AsyncStorageKeys.LastZoneInfo);
}

function enterZone(event: unknown): void {
  logSentryBreadcrumb('Entered Zone', { data: event });
  if (!hasZone(event)) return;
  const { zoneInfo } = event;
  queueZoneTask(async () => {
    if (getStoreHandle(zoneInfo)) setZoneFlag(zoneInfo);
    await storeZone(zoneInfo);
  });
  // The loyalty tab's offers and the moments depend on the location.
  invalidateQueries(['vosk', 'initial-loyalty-2'], ['vosk', 'moments']).catch(logError);
}

function exitZone(event: unknown): void {
  logSentryBreadcrumb('Exited Zone', { data: event });
  if (hasZone(event)) queueZoneTask(() => clearZone(event.zoneInfo.ID));
}

/** Starts to follow the shopper. Called at the app's start, when the service reports the events since the last run. */
export function trackZones(): void {
  // Before the events, since the shopper may have left that store or entered another one.
  restoreZone().catch(logError);
  onZone('enterZone', enterZone);
  logSentryBreadcrumb('Tracking enterZone.');
  onZone('exitZone', exitZone);
  logSentryBreadcrumb('Tracking exitZone.');
}
