import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { getStorageValue, setStorageValue } from './storage';

/* Stored values with an expiry date. Expired values stay in the storage until they are overwritten or deleted. */

const isExpiringValue = g.object({ expiresAt: g.unknown(), data: g.unknown() });

export const setExpirationStorageValue = (key: string, data: unknown, lifetimeMs: number): Promise<void> =>
  setStorageValue(key, { expiresAt: new Date(Date.now() + lifetimeMs).toISOString(), data });

/** Returns the stored data with its date, or undefined if it has expired. Data with an invalid date never expires. */
export async function getExpirationStorageValue(key: string) {
  const stored = parseJSON(await getStorageValue(key), isExpiringValue, { ignoreError: true });
  const hasExpired = typeof stored?.expiresAt === 'string' && Date.parse(stored.expiresAt) < Date.now();
  return hasExpired ? undefined : stored;
}
