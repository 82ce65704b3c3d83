import AsyncStorage from '@react-native-async-storage/async-storage';

/**
 * The keys that could not be removed: on a full phone, even that needs space. They count as removed while the app runs,
 * and are removed with the next value that can be stored.
 */
const pendingRemovals = new Set<string>();

/** The number of calls that are storing values. */
let pendingWrites = 0;

export async function getAllKeys(): Promise<string[]> {
  return (await AsyncStorage.getAllKeys()).filter((key) => !pendingRemovals.has(key));
}

export async function multiGet(keys: readonly string[]): Promise<[string, string | null][]> {
  const entries = await AsyncStorage.multiGet(keys);
  return entries.map(([key, value]) => [key, pendingRemovals.has(key) ? null : value]);
}

export async function multiSet(entries: readonly (readonly [string, string])[]): Promise<void> {
  // The package fails for an empty list.
  if (entries.length === 0) return;
  pendingWrites += 1;
  try {
    await AsyncStorage.multiSet(entries.map(([key, value]) => [key, value]));
    for (const [key] of entries) pendingRemovals.delete(key);
  } finally {
    pendingWrites -= 1;
  }
  // Another call may be writing one of these keys, which must not be removed with the old value.
  if (pendingWrites === 0 && pendingRemovals.size > 0) await multiRemove([...pendingRemovals]);
}

export async function multiRemove(keys: readonly string[]): Promise<void> {
  try {
    await AsyncStorage.multiRemove(keys);
    for (const key of keys) pendingRemovals.delete(key);
  } catch {
    for (const key of keys) pendingRemovals.add(key);
  }
}
