import { ANSWER_TIMEOUT_MS } from '@platform/network/answerTimeout';
import { toReachableAddress } from '@platform/network/reachableAddress';
import { browserDatabase } from './browserDatabase';

/** Stores files in the app's cache folder. The system may delete them at any time. */

const request = browserDatabase('corla-caches', ['files']);

export const readCacheFile = (path: string): Promise<string | undefined> =>
  request('files', 'readonly', (files) => files.get(path));

/** Writes a text and makes its folders. The file is never incomplete. */
export async function writeCacheFile(path: string, text: string): Promise<void> {
  await request('files', 'readwrite', (files) => files.put(text, path));
}

/**
 * Downloads a picture or a document, and gives the address from which it is then drawn. On a phone this is a file at the
 * given path. A page can't draw files, so in a browser the address itself holds the picture.
 */
export async function downloadMedia(address: string, _path: string): Promise<string> {
  const signal = AbortSignal.timeout(ANSWER_TIMEOUT_MS);
  const answer = await fetch(toReachableAddress(address), { credentials: 'omit', signal });
  // A gateway may answer with a page of its own.
  if (!answer.ok || !answer.headers.get('content-type')?.startsWith('image/')) {
    throw new Error('The answer is no picture.');
  }
  const kind = address.slice(address.lastIndexOf('.') + 1);
  return `data:image/${kind};base64,${toBase64(new Uint8Array(await answer.arrayBuffer()))}`;
}

/** The number of arguments that a function takes safely. */
const CHUNK = 0x8000;

function toBase64(bytes: Uint8Array): string {
  let text = '';
  for (let start = 0; start < bytes.length; start += CHUNK) {
    // Spread into arguments, a picture would hold up the list that it is scrolled into.
    text += Reflect.apply(String.fromCharCode, undefined, bytes.subarray(start, start + CHUNK));
  }
  return btoa(text);
}

export async function deleteCacheFile(path: string): Promise<void> {
  await request('files', 'readwrite', (files) => files.delete(path));
}
