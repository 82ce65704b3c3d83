/* The device's key-value store: strings that persist until the app deletes them. */

const PREFIX = 'corla/';

export async function getAllKeys(): Promise<string[]> {
  return Object.keys(localStorage)
    .filter((key) => key.startsWith(PREFIX))
    .map((key) => key.slice(PREFIX.length));
}

export async function multiGet(keys: readonly string[]): Promise<[string, string | null][]> {
  return keys.map((key) => [key, localStorage.getItem(PREFIX + key)]);
}

export async function multiSet(entries: readonly (readonly [string, string])[]): Promise<void> {
  for (const [key, value] of entries) localStorage.setItem(PREFIX + key, value);
}

export async function multiRemove(keys: readonly string[]): Promise<void> {
  for (const key of keys) localStorage.removeItem(PREFIX + key);
}
