import { env } from '@framework/env/env';
import { deleteCacheFile, downloadMedia, readCacheFile, writeCacheFile } from '@platform/storage/cacheFiles';
import { getAllKeys, multiGet, multiRemove, multiSet } from '@platform/storage/storage';

/**
 * Keeps pictures of the content network on the device: a picture that was shown once needs no further request. The text at
 * a picture's path is the address from which it is drawn. On a phone that is a file beside it; earlier versions of the app
 * kept a data address there, as browsers still do.
 */

const NETWORK = `https://${env.engagement.imageHost}/`;
const LIFETIME_MS = 14 * 24 * 60 * 60 * 1000;
const EXPIRY_KEY = 'cachedImages/';

const toFile = (path: string) => `${path}.picture`;

/** The path of a picture below the caches folder. Pictures of other hosts have none. */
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
  const keeping = downloads.get(path) ?? keepPicture(uri, path).finally(() => downloads.delete(path));
  downloads.set(path, keeping);
  show(await keeping);
}

/** The running downloads: a page may have the same picture in many places. */
const downloads = new Map<string, Promise<string>>();

async function keepPicture(uri: string, path: string): Promise<string> {
  const address = await downloadMedia(uri, toFile(path));
  const expiry = String(Date.now() + LIFETIME_MS);
  multiSet([[EXPIRY_KEY + path, expiry]]).catch(() => undefined);
  // A full device must not cost the picture that has just come.
  await writeCache(path, address).catch(console.error);
  return address;
}

async function removePictures(paths: readonly string[]): Promise<void> {
  await Promise.all(paths.flatMap((path) => [path, toFile(path)]).map(deleteCacheFile));
  await multiRemove(paths.map((path) => EXPIRY_KEY + path));
}

/** Removes a picture that can't be drawn from the device: the system may have deleted it, or it never was a picture. */
export function forgetPicture(uri: string): void {
  const path = findPicturePath(uri);
  if (path) removePictures([path]).catch(console.error);
}

/** Removes the pictures whose time has passed. */
export async function removeOldPictures(): Promise<void> {
  const keys = (await getAllKeys()).filter((key) => key.startsWith(EXPIRY_KEY));
  const old = (await multiGet(keys)).flatMap(([key, expiry]) => (Number(expiry) < Date.now() ? [key] : []));
  await removePictures(old.map((key) => key.slice(EXPIRY_KEY.length)));
}
