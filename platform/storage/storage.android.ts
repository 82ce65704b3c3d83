import AsyncStorage from '@react-native-async-storage/async-storage';

export async function getAllKeys(): Promise<string[]> {
  return [...(await AsyncStorage.getAllKeys())];
}

export async function multiGet(keys: readonly string[]): Promise<[string, string | null][]> {
  return (await AsyncStorage.multiGet(keys)).map(([key, value]) => [key, value]);
}

export async function multiSet(entries: readonly (readonly [string, string])[]): Promise<void> {
  // The package fails for an empty list.
  if (entries.length > 0) await AsyncStorage.multiSet(entries.map(([key, value]) => [key, value]));
}

export function multiRemove(keys: readonly string[]): Promise<void> {
  return AsyncStorage.multiRemove(keys);
}
