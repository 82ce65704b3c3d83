import { randomUUID } from 'expo-crypto';
import { File, Paths } from 'expo-file-system';
import { loadAsync } from 'expo-font';
import type { FontData } from './fontRegistry.types';

export async function registerFont({ name, data }: FontData): Promise<void> {
  // Fonts load from files and nothing else.
  const file = new File(Paths.cache, `${randomUUID()}.ttf`);
  file.write(data, { encoding: 'base64' });
  try {
    await loadAsync({ [name]: file.uri });
  } finally {
    file.delete();
  }
}

/** The app's own are installed with it. */
export async function fetchFonts(): Promise<void> {}
