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

/**
 * Downloads an image or a document, and returns the URL from which it can be rendered. On phones this is a file at the
 * given path. Web pages can't show files, so in browsers it is a data URL.
 */
export async function downloadMedia(url: string, _path: string): Promise<string> {
  const signal = AbortSignal.timeout(RESPONSE_TIMEOUT_MS);
  const response = await fetch(toLocalServiceUrl(url), { credentials: 'omit', signal });
  // A gateway may respond with its own page.
  if (!response.ok || !response.headers.get('content-type')?.startsWith('image/')) {
    throw new Error('The response is not an image.');
  }
  const extension = url.slice(url.lastIndexOf('.') + 1);
  return `data:image/${extension};base64,${toBase64(new Uint8Array(await response.arrayBuffer()))}`;
}

/** The number of arguments that a function safely accepts. */
const CHUNK_SIZE = 0x8000;

function toBase64(bytes: Uint8Array): string {
  let text = '';
  for (let start = 0; start < bytes.length; start += CHUNK_SIZE) {
    // `apply`, since the spread syntax is slow for an image and would block scrolling.
    text += Reflect.apply(String.fromCharCode, undefined, bytes.subarray(start, start + CHUNK_SIZE));
  }
  return btoa(text);
}

export async function deleteCacheFile(path: string): Promise<void> {
  await request('files', 'readwrite', (files) => files.delete(path));
}
