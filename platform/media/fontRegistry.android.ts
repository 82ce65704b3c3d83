import { randomUUID } from 'expo-crypto';
import { File, Paths } from 'expo-file-system';
import { loadAsync } from 'expo-font';
import type { FontData } from './fontRegistry.types';

export async function registerFont({ name, data }: FontData): Promise<void> {
  // Written to a file, since Android loads fonts from files only.
  const file = new File(Paths.cache, `${randomUUID()}.ttf`);
  file.write(data, { encoding: 'base64' });
  try {
    await loadAsync({ [name]: file.uri });
  } finally {
    file.delete();
  }
}

/** Does nothing, since the app's own fonts are installed with it. */
export async function fetchFonts(): Promise<void> {}
