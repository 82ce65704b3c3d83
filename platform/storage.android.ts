import AsyncStorage from '@react-native-async-storage/async-storage';

export async function getAllKeys(): Promise<string[]> {
  return [...(await AsyncStorage.getAllKeys())];
}

export async function multiGet(keys: readonly string[]): Promise<[string, string | null][]> {
  return (await AsyncStorage.multiGet(keys)).map(([key, value]) => [key, value]);
}

export function multiSet(entries: readonly (readonly [string, string])[]): Promise<void> {
  return AsyncStorage.multiSet(entries.map(([key, value]) => [key, value]));
}

export function multiRemove(keys: readonly string[]): Promise<void> {
  return AsyncStorage.multiRemove(keys);
}
