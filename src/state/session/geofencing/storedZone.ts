import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { getExpirationStorageValue } from '@/core/storage/expiration';
import { AsyncStorageKeys } from '@/core/storage/keys';
import type { ZoneInfo } from '@/core/store/zoneInfo';

const optionalText = g.optional().string();

export const isZone = g.object({
  ID: optionalText,
  customData: g.optional().object({ store: optionalText, 'store-test': optionalText }),
});

/** The zone that the shopper was last seen in, while that is recent enough to count. */
export const getStoredZone = async (): Promise<ZoneInfo | undefined> =>
  validate(await getExpirationStorageValue(AsyncStorageKeys.LastZoneInfo), isZone);
