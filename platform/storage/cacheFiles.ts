import { openBrowserDatabase } from './browserDatabase';

/* Stores files in the app's cache folder. The system may delete them at any time. */

const request = openBrowserDatabase('corla-caches', ['files']);

export const readCacheFile = (path: string): Promise<string | undefined> =>
  request('files', 'readonly', (files) => files.get(path));

/** Writes a text and creates its folders. The file is never incomplete. */
export async function writeCacheFile(path: string, text: string): Promise<void> {
  await request('files', 'readwrite', (files) => files.put(text, path));
}

export async function deleteCacheFile(path: string): Promise<void> {
  await request('files', 'readwrite', (files) => files.delete(path));
}
