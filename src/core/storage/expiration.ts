import type { DateUnit } from '@/core/dates/operations';
import { objectGuard } from '@/core/guards/flat';
import { parseJSON } from '@/core/guards/validate';
import { getStorageValues, setStorageValues } from './storage';

/* Stored values with an expiry date. An expired one stays in the storage until it is overwritten or deleted. */

type Duration = readonly [amount: number | string, unit: DateUnit];

const isExpiringValue = objectGuard('expiresAt', 'data');

export async function setExpirationStorageValues(
  values: Record<string, unknown>,
  [amount, unit]: Duration,
): Promise<void> {
  // Imported lazily: the first screen reads such values, but needs no date library for that.
  const { add, toISOString } = await import('@/core/dates/operations');
  const expiresAt = toISOString(add(new Date(), amount, unit));
  const entries = Object.entries(values).map(([key, data]) => [key, { expiresAt, data }]);
  await setStorageValues(Object.fromEntries(entries));
}

export const setExpirationStorageValue = (key: string, data: unknown, duration: Duration): Promise<void> =>
  setExpirationStorageValues({ [key]: data }, duration);

/** Returns the stored record if it has not expired. One with an invalid date never does. */
function readExpiringValue(text: string | undefined) {
  const stored = parseJSON(text, isExpiringValue, { ignoreError: true });
  const hasExpired = typeof stored?.expiresAt === 'string' && Date.parse(stored.expiresAt) < Date.now();
  return hasExpired ? undefined : stored;
}

export async function getExpirationStorageValue(key: string): Promise<unknown> {
  const { [key]: text } = await getStorageValues(key);
  return readExpiringValue(text)?.data;
}

/** Returns the unexpired data of the keys, each as a JSON text. */
export async function getExpirationStorageValues<K extends string>(
  ...keys: K[]
): Promise<{ [Key in K]?: { expiresAt: unknown; data: string } }> {
  const texts = await getStorageValues(...keys);
  const entries = keys.flatMap((key) => {
    const stored = readExpiringValue(texts[key]);
    return stored ? [[key, { expiresAt: stored.expiresAt, data: JSON.stringify(stored.data) }]] : [];
  });
  return Object.fromEntries(entries);
}
