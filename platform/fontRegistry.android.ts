import { loadAsync } from 'expo-font';
import type { FontData } from './fontRegistry.types';

export async function registerFont({ name, data }: FontData): Promise<void> {
  await loadAsync({ [name]: `data:font/ttf;base64,${data}` });
}
