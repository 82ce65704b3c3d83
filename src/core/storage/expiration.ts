import type { DateUnit } from '@/core/dates/operations';
import { objectGuard } from '@/core/guards/guards';
import { parseJSON } from '@/core/guards/validate';
import { getStorageValues, setStorageValues } from './storage';

/* Stored values with an expiry date. Expired values stay in the storage until they are overwritten or deleted. */

type Duration = readonly [amount: number | string, unit: DateUnit];

const isExpiringValue = objectGuard('expiresAt', 'data');

export async function setExpirationStorageValues(
  values: Record<string, unknown>,
  [amount, unit]: Duration,
): Promise<void> {
  // Imported lazily, since the first screen only reads such values, which doesn't need the date library.
  const { add, toISOString } = await import('@/core/dates/operations');
  const expiresAt = toISOString(add(new Date(), amount, unit));
  const entries = Object.entries(values).map(([key, data]) => [key, { expiresAt, data }]);
  await setStorageValues(Object.fromEntries(entries));
}

export const setExpirationStorageValue = (key: string, data: unknown, duration: Duration): Promise<void> =>
  setExpirationStorageValues({ [key]: data }, duration);

/** Returns the stored record if it hasn't expired. Records with an invalid date never expire. */
function readExpiringValue(text: string | undefined) {
  const stored = parseJSON(text, isExpiringValue, { ignoreError: true });
  const hasExpired = typeof stored?.expiresAt === 'string' && Date.parse(stored.expiresAt) < Date.now();
  return hasExpired ? undefined : stored;
}

/** Returns the stored data, or undefined if it has expired. */
export async function getExpirationStorageValue(key: string): Promise<unknown> {
  const { [key]: text } = await getStorageValues(key);
  return readExpiringValue(text)?.data;
}

/** Returns the unexpired data of the keys, each as a JSON string. */
export async function getExpirationStorageValues<K extends string>(
  ...keys: K[]
): Promise<{ [Key in K]?: { expiresAt: unknown; data: string } }> {
  const storedValues = await getStorageValues(...keys);
  const entries = keys.flatMap((key) => {
    const stored = readExpiringValue(storedValues[key]);
    return stored ? [[key, { expiresAt: stored.expiresAt, data: JSON.stringify(stored.data) }]] : [];
  });
  return Object.fromEntries(entries);
}
