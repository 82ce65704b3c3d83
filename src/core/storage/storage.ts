import { multiGet, multiRemove, multiSet } from '@platform/storage';
import { logError } from '@/core/logging/console';

/** Small values that outlive the app's runs. Each is a text in the store; reading it is up to the caller. */

function toText(value: unknown): string {
  if (typeof value === 'string') return value;
  if (typeof value === 'number' || typeof value === 'boolean') return String(value);
  if (typeof value === 'object') return JSON.stringify(value);
  throw new Error('Unsupported value. Add normalizer to asyncstorage');
}

/** A value that can't be stored fails the call before anything is written; the store's own failure is printed. */
export async function setStorageValues(values: Record<string, unknown>): Promise<void> {
  const entries = Object.entries(values).map(([key, value]) => [key, toText(value)] as const);
  await multiSet(entries).catch(logError);
}

export const setStorageValue = (key: string, value: unknown): Promise<void> =>
  setStorageValues({ [key]: value });

/** The stored texts; a key that holds nothing has no value. */
export async function getStorageValues<K extends string>(
  ...keys: K[]
): Promise<Record<K, string | undefined>> {
  const entries = (await multiGet(keys)).map(([key, text]) => [key, text ?? undefined]);
  return Object.fromEntries(entries);
}

/** Unlike the form for several keys, takes an empty text for none. */
export async function getStorageValue(key: string): Promise<string | undefined> {
  const { [key]: text } = await getStorageValues(key);
  return text || undefined;
}

/** False when the store failed. */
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
