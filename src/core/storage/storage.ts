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

/**
 * Values whose write is pending or has failed, usually because the device is full. They count instead of the stored
 * ones while the app runs.
 */
const unstored = new Map<string, string>();

async function write(entries: readonly (readonly [string, string])[]): Promise<void> {
  for (const [key, text] of entries) unstored.set(key, text);
  try {
    await multiSet(entries);
    for (const [key, text] of entries) if (unstored.get(key) === text) unstored.delete(key);
  } catch (error) {
    logError(error);
  }
}

/** Stores values, or keeps them in memory if the device is full. Rejects for a value that can't be serialized. */
export const setStorageValues = async (values: Record<string, unknown>): Promise<void> =>
  write(Object.entries(values).map(([key, value]) => [key, serialize(value)]));

export const setStorageValue = (key: string, value: unknown): Promise<void> =>
  setStorageValues({ [key]: value });

/** Returns the stored strings by key. */
export async function getStorageValues<K extends string>(
  ...keys: K[]
): Promise<Record<K, string | undefined>> {
  // The device may have space again.
  const missing = [...unstored].filter(([key]) => keys.some((name) => name === key));
  if (missing.length > 0) await write(missing);
  const entries = (await multiGet(keys)).map(([key, text]) => [key, unstored.get(key) ?? text ?? undefined]);
  return Object.fromEntries(entries);
}

/** Returns one stored string. Unlike `getStorageValues`, it returns undefined for an empty string. */
export async function getStorageValue(key: string): Promise<string | undefined> {
  const { [key]: text } = await getStorageValues(key);
  return text || undefined;
}

/** Deletes stored values. Returns false if that failed. */
export async function deleteStorageValues(...keys: string[]): Promise<boolean> {
  for (const key of keys) unstored.delete(key);
  try {
    await multiRemove(keys);
    return true;
  } catch (error) {
    logError(error);
    return false;
  }
}

export const deleteStorageValue = (key: string): Promise<boolean> => deleteStorageValues(key);
