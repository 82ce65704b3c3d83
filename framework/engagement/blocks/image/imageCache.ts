import { env } from '@framework/env/env';
import { deleteCacheFile, downloadMedia, readCacheFile, writeCacheFile } from '@platform/storage/cacheFiles';
import { getAllKeys, multiGet, multiRemove, multiSet } from '@platform/storage/storage';

/*
 * Stores images of the CDN on the device for two weeks, also for use without a connection. The file at an image's path
 * contains the URL to render: on phones that of another file, with the image itself, and in browsers a data URL.
 */

const CDN_URL = `https://${env.engagement.imageHost}/`;
const LIFETIME_MS = 14 * 24 * 60 * 60 * 1000;
const EXPIRY_KEY = 'cachedImages/';

const getImageFile = (path: string) => `${path}.picture`;

/** Returns an image's path in the cache folder. Images of other hosts have none. */
function findPath(url: string): string | undefined {
  const path = url.startsWith(CDN_URL) ? url.slice(CDN_URL.length) : '';
  return path.split('/').some((part) => ['', '.', '..'].includes(part)) ? undefined : path;
}

/** Returns the URL to render an image from, if it is on the device. */
export async function readStoredImage(url: string): Promise<string | undefined> {
  const path = findPath(url);
  return path && readCacheFile(path);
}

async function downloadImage(url: string, path: string): Promise<string> {
  const image = await downloadMedia(url, getImageFile(path));
  multiSet([[EXPIRY_KEY + path, String(Date.now() + LIFETIME_MS)]]).catch(() => undefined);
  writeCacheFile(path, image).catch((cause) =>
    console.error(new Error('Writing file to cached resulted in error', { cause })),
  );
  return image;
}

/** The pending downloads. They continue while a post is out of view. */
const downloads = new Map<string, Promise<string>>();

/** Calls `show` with the URL to render, once the image is on the device. Rejects if it can't be downloaded. */
export async function loadImage(url: string, show: (url: string) => void): Promise<void> {
  const path = findPath(url);
  if (!path) return show(url);
  try {
    const stored = await readStoredImage(url);
    if (stored) return show(stored);
  } catch {
    show(url);
  }
  const download = downloads.get(path) ?? downloadImage(url, path).finally(() => downloads.delete(path));
  downloads.set(path, download);
  show(await download);
}

/** Lets an image be downloaded again. The system may have deleted its file, or a network has sent its login page. */
export function forgetImage(url: string): void {
  const path = findPath(url);
  if (path) deleteCacheFile(path).catch(console.error);
}

/** Call this once per run of the app. */
export async function removeExpiredImages(): Promise<void> {
  const keys = (await getAllKeys()).filter((key) => key.startsWith(EXPIRY_KEY));
  const expired = (await multiGet(keys)).flatMap(([key, time]) => (Number(time) < Date.now() ? key : []));
  const paths = expired.map((key) => key.slice(EXPIRY_KEY.length));
  await Promise.all(paths.flatMap((path) => [path, getImageFile(path)]).map(deleteCacheFile));
  await multiRemove(expired);
}
