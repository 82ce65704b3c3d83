import { randomUUID } from 'expo-crypto';
import { File, Paths } from 'expo-file-system';

const findFile = (path: string) => new File(Paths.cache, path);

function remove(file: File): void {
  if (file.exists) file.delete();
}

export async function readCacheFile(path: string): Promise<string | undefined> {
  const file = findFile(path);
  return file.exists ? file.text() : undefined;
}

export async function writeCacheFile(path: string, text: string): Promise<void> {
  const file = findFile(path);
  file.parentDirectory.create({ idempotent: true, intermediates: true });
  const draft = findFile(randomUUID());
  try {
    draft.write(text);
    await draft.move(file, { overwrite: true });
  } catch (error) {
    remove(draft);
    throw error;
  }
}

export const deleteCacheFile = async (path: string): Promise<void> => remove(findFile(path));
