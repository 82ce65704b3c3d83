import { env } from '@framework/env/env';
import { deleteCacheFile, downloadMedia, readCacheFile, writeCacheFile } from '@platform/storage/cacheFiles';
import { getAllKeys, multiGet, multiRemove, multiSet } from '@platform/storage/storage';

/*
 * Caches images of the CDN on the device, so that each is downloaded only once. The cache entry at an image's path
 * contains the URL to render. On phones, that is a file next to the entry; browsers, like earlier versions of the app,
 * store a data URL.
 */

const CDN_URL = `https://${env.engagement.imageHost}/`;
const LIFETIME_MS = 14 * 24 * 60 * 60 * 1000;
const EXPIRY_KEY = 'cachedImages/';

const getFilePath = (path: string) => `${path}.picture`;

/** Returns the path of an image in the cache directory, or undefined for images of other hosts. */
function findImagePath(uri: string): string | undefined {
  if (!uri.startsWith(CDN_URL)) return undefined;
  const path = uri.slice(CDN_URL.length);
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
 * Shows an image from the cache, or downloads and caches it. If the cache can't be read, the image is shown from its
 * own URL until the download is complete. Images of other hosts are always shown from their own URL.
 */
export function loadCachedImage(uri: string, show: (url: string) => void): void {
  const path = findImagePath(uri);
  if (!path) {
    show(uri);
    return;
  }
  loadImage(uri, path, show).catch((error) => {
    console.warn(error);
    // The image view retries by itself when the connection is back.
    show(uri);
  });
}

async function loadImage(uri: string, path: string, show: (url: string) => void): Promise<void> {
  try {
    const stored = await readCacheFile(path);
    if (stored) return show(stored);
  } catch {
    show(uri);
  }
  const download = downloads.get(path) ?? cacheImage(uri, path).finally(() => downloads.delete(path));
  downloads.set(path, download);
  show(await download);
}

/** The running downloads, shared by all views of the same image. */
const downloads = new Map<string, Promise<string>>();

async function cacheImage(uri: string, path: string): Promise<string> {
  const url = await downloadMedia(uri, getFilePath(path));
  const expiry = String(Date.now() + LIFETIME_MS);
  multiSet([[EXPIRY_KEY + path, expiry]]).catch(() => undefined);
  // A full disk must not prevent the downloaded image from being shown.
  await writeCache(path, url).catch(console.error);
  return url;
}

async function removeImages(paths: readonly string[]): Promise<void> {
  await Promise.all(paths.flatMap((path) => [path, getFilePath(path)]).map(deleteCacheFile));
  await multiRemove(paths.map((path) => EXPIRY_KEY + path));
}

/**
 * Removes an image that can't be rendered from the cache: the system may have deleted the file, or its content may be
 * invalid.
 */
export function removeCachedImage(uri: string): void {
  const path = findImagePath(uri);
  if (path) removeImages([path]).catch(console.error);
}

export async function removeExpiredImages(): Promise<void> {
  const keys = (await getAllKeys()).filter((key) => key.startsWith(EXPIRY_KEY));
  const expiredKeys = (await multiGet(keys)).flatMap(([key, expiry]) =>
    Number(expiry) < Date.now() ? [key] : [],
  );
  await removeImages(expiredKeys.map((key) => key.slice(EXPIRY_KEY.length)));
}
