import { randomUUID } from 'expo-crypto';
import { File, Paths } from 'expo-file-system';

// Created once: the package parses the URL of each new folder and file, which makes feeds slow on old phones.
const folder = Paths.cache;

const getFile = (path: string) => new File(folder, path);

function remove(file: File): void {
  if (file.exists) file.delete();
}

export async function readCacheFile(path: string): Promise<string | undefined> {
  const file = getFile(path);
  return file.exists ? file.text() : undefined;
}

/** Writes a file under a temporary name first, so that it is never incomplete. */
async function writeAtomically(path: string, writeContent: (temporaryFile: File) => unknown): Promise<File> {
  const file = getFile(path);
  const temporaryFile = getFile(`${path}.${randomUUID().slice(0, 8)}`);
  try {
    temporaryFile.create({ intermediates: true });
    await writeContent(temporaryFile);
    await temporaryFile.move(file, { overwrite: true });
    return file;
  } catch (error) {
    remove(temporaryFile);
    throw error;
  }
}

export async function writeCacheFile(path: string, text: string): Promise<void> {
  await writeAtomically(path, (temporaryFile) => temporaryFile.write(text));
}

/** Downloads an image or a document, and returns the URL of its file. */
export async function downloadMedia(url: string, path: string): Promise<string> {
  // Encodes characters such as spaces, which Android refuses.
  const { href } = new URL(url);
  // Without a signal, the package reads the response on the queue that all Expo modules share: a slow download would
  // block every other file, and the device's secrets.
  const { signal } = new AbortController();
  const { uri } = await writeAtomically(path, (temporaryFile) =>
    File.downloadFileAsync(href, temporaryFile, { idempotent: true, signal }),
  );
  return uri;
}

export const deleteCacheFile = async (path: string): Promise<void> => remove(getFile(path));
