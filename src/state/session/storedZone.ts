import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { AsyncStorageKeys } from '@/core/storage/keys';
import type { ZoneInfo } from '@/core/store/zoneInfo';

const storeHandle = g.optional().string();

export const isZone = g.object({
  ID: g.string(),
  customData: g.optional().object({ store: storeHandle, 'store-test': storeHandle }),
});

/** The zone that the shopper was last seen in, while that is recent enough to count. */
export async function getStoredZone(): Promise<ZoneInfo | undefined> {
  // Brings in the dates, which the first screen can do without.
  const { getExpirationStorageValue } = await import('@/core/storage/expiration');
  return validate(await getExpirationStorageValue(AsyncStorageKeys.LastZoneInfo), isZone);
}
