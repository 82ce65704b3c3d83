import { runExclusive } from '@framework/storage/runExclusive';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { getExpirationStorageValue } from '@/core/storage/expiration';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { setStoreFlag } from '@/core/store/flags';
import type { ZoneInfo } from '@/core/store/zoneInfo';

const optionalText = g.string().optional();

export const isZone = g.object({
  ID: optionalText,
  customData: g.object({ store: optionalText, 'store-test': optionalText }).optional(),
});

/** Returns the last zone that the shopper entered, unless that was too long ago. */
export const getStoredZone = async (): Promise<ZoneInfo | undefined> =>
  validate((await getExpirationStorageValue(AsyncStorageKeys.LastZoneInfo))?.data, isZone);

/** Runs tasks with the stored zone one at a time, since a shopper may enter a zone before the last is stored. */
export const runZoneTask = <T>(task: () => Promise<T>): Promise<T> =>
  runExclusive(AsyncStorageKeys.LastZoneInfo, task);

/** Loads the stored zone into the store, so that the app shows it at once. Returns whether there is one. */
export const restoreZone = (): Promise<boolean> =>
  runZoneTask(async () => {
    const zone = await getStoredZone();
    if (zone) setStoreFlag('lastZoneInfo', zone);
    return zone !== undefined;
  });
