import { createServiceClient } from '@framework/engagement/service/http';
import { env } from '@framework/env/env';
import { toReachableAddress } from '@platform/network/reachableAddress';
import { deleteCacheFile, readCacheFile, writeCacheFile } from '@platform/storage/cacheFiles';
import { getAllKeys, multiGet, multiRemove, multiSet } from '@platform/storage/storage';

/** Keeps pictures of the content network as files: a picture that was shown once needs no further request. */

const NETWORK = `https://${env.engagement.imageHost}/`;
const LIFETIME_MS = 14 * 24 * 60 * 60 * 1000;
const EXPIRY_KEY = 'cachedImages/';

const client = createServiceClient({ responseType: 'arraybuffer' });

/** The path of a picture's file below the caches folder. Pictures of other hosts have none. */
function findPicturePath(uri: string): string | undefined {
  if (!uri.startsWith(NETWORK)) return undefined;
  const path = uri.slice(NETWORK.length);
  return path.split('/').some((part) => ['', '.', '..'].includes(part)) ? undefined : path;
}

export async function writeCache(path: string, content: string): Promise<void> {
  try {
    await writeCacheFile(path, content);
  } catch (cause) {
    throw new Error('Writing file to cached resulted in error', { cause });
  }
}

/**
 * Shows a picture from the device, or downloads and keeps it. If the device can't be read, the picture is shown from
 * its address until the download is there. Pictures of other hosts are always shown from their address.
 */
export function openPicture(uri: string, show: (address: string) => void): void {
  const path = findPicturePath(uri);
  if (!path) {
    show(uri);
    return;
  }
  loadPicture(uri, path, show).catch((error) => {
    console.warn(error);
    // The view asks again by itself when the connection is back.
    show(uri);
  });
}

async function loadPicture(uri: string, path: string, show: (address: string) => void): Promise<void> {
  try {
    const kept = await readCacheFile(path);
    if (kept) return show(kept);
  } catch {
    show(uri);
  }
  const picture = await downloadPicture(uri);
  const expiry = String(Date.now() + LIFETIME_MS);
  multiSet([[EXPIRY_KEY + path, expiry]]).catch(() => undefined);
  // A full device must not cost the picture that has just come.
  await writeCache(path, picture).catch(console.error);
  show(picture);
}

async function downloadPicture(uri: string): Promise<string> {
  const { data, headers } = await client.get<ArrayBuffer>(toReachableAddress(uri));
  // A gateway may answer with a page of its own.
  if (!String(headers['content-type']).startsWith('image/')) throw new Error('The answer is no picture.');
  const kind = uri.slice(uri.lastIndexOf('.') + 1);
  return `data:image/${kind};base64,${toBase64(new Uint8Array(data))}`;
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

/** Removes the pictures whose time has passed. */
export async function removeOldPictures(): Promise<void> {
  const keys = (await getAllKeys()).filter((key) => key.startsWith(EXPIRY_KEY));
  const old = (await multiGet(keys)).flatMap(([key, expiry]) => (Number(expiry) < Date.now() ? [key] : []));
  await Promise.all(old.map((key) => deleteCacheFile(key.slice(EXPIRY_KEY.length))));
  await multiRemove(old);
}
