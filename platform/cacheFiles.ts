import { browserDatabase } from './browserDatabase';

/** Texts as files of the app's caches folder, by their path below it. The system may take them away at any time. */

const request = browserDatabase('corla-caches', ['files']);

export const readCacheFile = (path: string): Promise<string | undefined> =>
  request('files', 'readonly', (files) => files.get(path));

/** Makes the folders on the way. A file is there whole, or not at all. */
export async function writeCacheFile(path: string, text: string): Promise<void> {
  await request('files', 'readwrite', (files) => files.put(text, path));
}

export async function deleteCacheFile(path: string): Promise<void> {
  await request('files', 'readwrite', (files) => files.delete(path));
}
