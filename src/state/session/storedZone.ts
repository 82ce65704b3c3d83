import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { getExpirationStorageValue } from '@/core/storage/expiration';
import { AsyncStorageKeys } from '@/core/storage/keys';
import type { ZoneInfo } from '@/core/store/zoneInfo';

const storeHandle = g.optional().string();

const isZone = g.object({
  ID: g.string(),
  customData: g.optional().object({ store: storeHandle, 'store-test': storeHandle }),
});

/** The zone that the shopper was last seen in, while that is recent enough to count. */
export const getStoredZone = async (): Promise<ZoneInfo | undefined> =>
  validate(await getExpirationStorageValue(AsyncStorageKeys.LastZoneInfo), isZone);
