import { toLocalServiceUrl } from '@platform/network/localServiceUrl';
import { RESPONSE_TIMEOUT_MS } from '@platform/network/responseTimeout';
import { openBrowserDatabase } from './browserDatabase';

/* Stores files in the app's cache folder. The system may delete them at any time. */

const request = openBrowserDatabase('corla-caches', ['files']);

export const readCacheFile = (path: string): Promise<string | undefined> =>
  request('files', 'readonly', (files) => files.get(path));

/** Writes a text and creates its folders. The file is never incomplete. */
export async function writeCacheFile(path: string, text: string): Promise<void> {
  await request('files', 'readwrite', (files) => files.put(text, path));
}

/** Downloads an image, and returns the URL to render it from. Browsers can't render files, so it is a data URL. */
export async function downloadMedia(url: string, _path: string): Promise<string> {
  const signal = AbortSignal.timeout(RESPONSE_TIMEOUT_MS);
  const response = await fetch(toLocalServiceUrl(url), { credentials: 'omit', signal });
  // A network may respond with its own login page.
  if (!response.ok || !response.headers.get('content-type')?.startsWith('image/')) {
    throw new Error('The response is not an image.');
  }
  const bytes = new Uint8Array(await response.arrayBuffer());
  const text = bytes.reduce((binary, byte) => binary + String.fromCharCode(byte), '');
  return `data:image/${url.slice(url.lastIndexOf('.') + 1)};base64,${btoa(text)}`;
}

export async function deleteCacheFile(path: string): Promise<void> {
  await request('files', 'readwrite', (files) => files.delete(path));
}
