import { multiGet, multiRemove, multiSet } from '@platform/storage/storage';
import { logError } from '@/core/logging/console';

/*
 * Small values that persist on the device between runs of the app. Each is stored as a string, which the caller has to
 * parse.
 */

function serialize(value: unknown): string {
  if (typeof value === 'string') return value;
  if (typeof value === 'number' || typeof value === 'boolean') return String(value);
  if (typeof value === 'object') return JSON.stringify(value);
  throw new Error('Unsupported value. Add normalizer to asyncstorage');
}

/** Stores values. Rejects for a value that can't be serialized; a failure of the storage is only logged. */
export async function setStorageValues(values: Record<string, unknown>): Promise<void> {
  const entries = Object.entries(values).map(([key, value]) => [key, serialize(value)] as const);
  await multiSet(entries).catch(logError);
}

export const setStorageValue = (key: string, value: unknown): Promise<void> =>
  setStorageValues({ [key]: value });

/** Returns the stored strings by key. */
export async function getStorageValues<K extends string>(
  ...keys: K[]
): Promise<Record<K, string | undefined>> {
  const entries = (await multiGet(keys)).map(([key, text]) => [key, text ?? undefined]);
  return Object.fromEntries(entries);
}

/** Returns one stored string. Unlike `getStorageValues`, it returns undefined for an empty string. */
export async function getStorageValue(key: string): Promise<string | undefined> {
  const { [key]: text } = await getStorageValues(key);
  return text || undefined;
}

/** Deletes stored values. Returns false if that failed. */
export async function deleteStorageValues(...keys: string[]): Promise<boolean> {
  try {
    await multiRemove(keys);
    return true;
  } catch (error) {
    logError(error);
    return false;
  }
}

export const deleteStorageValue = (key: string): Promise<boolean> => deleteStorageValues(key);
