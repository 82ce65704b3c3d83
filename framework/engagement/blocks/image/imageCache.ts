import { env } from '@framework/env/env';
import { deleteCacheFile, downloadMedia, readCacheFile, writeCacheFile } from '@platform/storage/cacheFiles';
import { getAllKeys, multiGet, multiRemove, multiSet } from '@platform/storage/storage';

/**
 * Keeps images of the content network on the device: an image that was shown once needs no further request. The text at
 * an image's path is the URL from which it is rendered. On a phone that is a file beside it; earlier versions of the
 * app kept a data address there, as browsers still do.
 */

const NETWORK = `https://${env.engagement.imageHost}/`;
const LIFETIME_MS = 14 * 24 * 60 * 60 * 1000;
const EXPIRY_KEY = 'cachedImages/';

const toFile = (path: string) => `${path}.picture`;

/** The path of an image below the caches folder. Images of other hosts have none. */
function findImagePath(uri: string): string | undefined {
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
 * Shows an image from the device, or downloads and keeps it. If the device can't be read, the image is shown from its
 * URL until the download is there. Images of other hosts are always shown from their address.
 */
export function loadCachedImage(uri: string, show: (url: string) => void): void {
  const path = findImagePath(uri);
  if (!path) {
    show(uri);
    return;
  }
  loadImage(uri, path, show).catch((error) => {
    console.warn(error);
    // The view asks again by itself when the connection is back.
    show(uri);
  });
}

async function loadImage(uri: string, path: string, show: (url: string) => void): Promise<void> {
  try {
    const kept = await readCacheFile(path);
    if (kept) return show(kept);
  } catch {
    show(uri);
  }
  const keeping = downloads.get(path) ?? keepImage(uri, path).finally(() => downloads.delete(path));
  downloads.set(path, keeping);
  show(await keeping);
}

/** The running downloads: a page may have the same image in many places. */
const downloads = new Map<string, Promise<string>>();

async function keepImage(uri: string, path: string): Promise<string> {
  const url = await downloadMedia(uri, toFile(path));
  const expiry = String(Date.now() + LIFETIME_MS);
  multiSet([[EXPIRY_KEY + path, expiry]]).catch(() => undefined);
  // A full device must not cost the image that has just come.
  await writeCache(path, url).catch(console.error);
  return url;
}

async function removeImages(paths: readonly string[]): Promise<void> {
  await Promise.all(paths.flatMap((path) => [path, toFile(path)]).map(deleteCacheFile));
  await multiRemove(paths.map((path) => EXPIRY_KEY + path));
}

/** Removes an image that can't be drawn from the device: the system may have deleted it, or it never was an image. */
export function removeCachedImage(uri: string): void {
  const path = findImagePath(uri);
  if (path) removeImages([path]).catch(console.error);
}

/** Removes the images whose time has passed. */
export async function removeExpiredImages(): Promise<void> {
  const keys = (await getAllKeys()).filter((key) => key.startsWith(EXPIRY_KEY));
  const old = (await multiGet(keys)).flatMap(([key, expiry]) => (Number(expiry) < Date.now() ? [key] : []));
  await removeImages(old.map((key) => key.slice(EXPIRY_KEY.length)));
}
