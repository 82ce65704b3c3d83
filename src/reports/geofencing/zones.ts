import { runExclusive } from '@framework/storage/runExclusive';
import { isInternalBuild } from '@/core/constants';
import { g } from '@/core/guards/g';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { logError } from '@/core/logging/console';
import { setExpirationStorageValue } from '@/core/storage/expiration';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue } from '@/core/storage/storage';
import type { Dispatch } from '@/core/store/actionTypes';
import { setStoreFlag } from '@/core/store/flags';
import { getStoreHandle, type ZoneInfo } from '@/core/store/zoneInfo';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { getStoredZone, isZone } from './storedZone';

/** Stores the zone of the store that the shopper is in. */

const hasZone = g.object({ zoneInfo: isZone });

let store: { dispatch: Dispatch } | undefined;

export function injectStoreToBluedot(given: { dispatch: Dispatch }): void {
  store = given;
}

/** Runs tasks in order, since a shopper who only passes through leaves before the zone has been stored. */
const inOrder = (task: () => Promise<void>): void =>
  void runExclusive(AsyncStorageKeys.LastZoneInfo, task).catch(logError);

/** Stores the zone for a limited time, since the service does not notice every exit. */
async function storeZone(zone: ZoneInfo): Promise<void> {
  const lifetime = isInternalBuild ? ([1, 'day'] as const) : ([75, 'minutes'] as const);
  await setExpirationStorageValue(AsyncStorageKeys.LastZoneInfo, zone, lifetime);
}

async function forgetZone(id?: string): Promise<void> {
  if (!id || (await getStoredZone())?.ID !== id) return;
  if (store) setStoreFlag(store.dispatch, 'lastZoneInfo', undefined);
  await deleteStorageValue(AsyncStorageKeys.LastZoneInfo);
}

export function enterZone(event: unknown): void {
  logSentryBreadcrumb('Entered Zone', { data: event });
  if (!hasZone(event)) return;
  const { zoneInfo } = event;
  inOrder(() => storeZone(zoneInfo));
  // The loyalty tab's offers and the moments depend on the location.
  invalidateQueries(['vosk', 'initial-loyalty-2'], ['vosk', 'moments']).catch(logError);
  if (store && getStoreHandle(zoneInfo)) setStoreFlag(store.dispatch, 'lastZoneInfo', zoneInfo);
}

export function exitZone(event: unknown): void {
  logSentryBreadcrumb('Exited Zone', { data: event });
  if (hasZone(event)) inOrder(() => forgetZone(event.zoneInfo.ID));
}
