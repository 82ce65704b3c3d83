import { deleteCacheFile, readCacheFile, writeCacheFile } from '@platform/storage/cacheFiles';
import { getAllKeys, multiGet, multiRemove, multiSet } from '@platform/storage/storage';
import type { FeedPost } from '../records';
import type { Attributes } from './TarvikService';

/* Caches the latest content of the feeds, which is shown immediately on the next start, and offline. */

const parse = (text: string | null | undefined): unknown => {
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
};

/**
 * Android's key-value store accepts values of more than two megabytes, but can't read them back. Files have no such
 * limit.
 */
const MAX_VALUE_LENGTH = 500_000;
/** Marks a value that is stored in a file instead. */
const IN_FILE = 'in a file';

const getFilePath = (key: string) => `content/${encodeURIComponent(key)}`;

/** Values that the device can't read count as missing. */
async function readTexts(keys: readonly string[]): Promise<(string | null | undefined)[]> {
  try {
    const entries = await multiGet(keys);
    return await Promise.all(
      entries.map(([key, text]) => (text === IN_FILE ? readCacheFile(getFilePath(key)) : text)),
    );
  } catch {
    return [];
  }
}

/** Incremented whenever the shopper on this device changes. */
let currentShopper = 0;

/** Call this before a fetch. The returned function returns whether the shopper is still the same. */
export function rememberShopper(): () => boolean {
  const shopper = currentShopper;
  return () => shopper === currentShopper;
}

async function save(key: string, text: string): Promise<void> {
  if (text.length <= MAX_VALUE_LENGTH) return multiSet([[key, text]]);
  const isSameShopper = rememberShopper();
  await writeCacheFile(getFilePath(key), text);
  if (isSameShopper()) await multiSet([[key, IN_FILE]]);
  else await deleteCacheFile(getFilePath(key));
}

/**
 * Caches a value until the shopper changes. Failures are ignored: a full disk must not prevent the loaded feed from being
 * shown.
 */
export const cacheValue = (key: string, value: unknown): void =>
  void save(key, JSON.stringify(value)).catch(() => undefined);

/** Removes all cached content when the shopper changes, because it was selected for the previous one. */
export async function clearContentCache(): Promise<void> {
  currentShopper += 1;
  // The keys of feeds, and of what is stored with them, are paths. The data of pages in posts is under its URL.
  const keys = (await getAllKeys()).filter((key) => /^(\/|https?:)/.test(key));
  await multiRemove(keys);
  // Without its key, a file would never be deleted.
  await Promise.allSettled(keys.map((key) => deleteCacheFile(getFilePath(key))));
}

export const readCachedValue = async (key: string): Promise<unknown> => parse((await readTexts([key]))[0]);

/** A feed: 1 is the list of posts, 2 the magazine. Its tags select the posts. */
export type Feed = { messageTypeId: number; tags?: string | readonly string[] };

type CachedFeed = Feed & { attributes: Attributes };

/** The attributes that determine prices and language. Posts are cached separately for each combination. */
const REGION_ATTRIBUTES = ['customerRegion', 'Country', 'language'] as const;

const toRegion = (attributes: Attributes): string =>
  REGION_ATTRIBUTES.map((name) => attributes[name] ?? '').join('-');

const toFeedKey = ({ attributes, messageTypeId, tags = [] }: CachedFeed): string =>
  `/feeds/${messageTypeId}/${[tags].flat().join('-')}/${toRegion(attributes)}`;

export const cacheFeed = (feed: CachedFeed, posts: readonly FeedPost[]): void =>
  cacheValue(toFeedKey(feed), posts);

async function readPosts(key: string): Promise<readonly FeedPost[]> {
  const posts = await readCachedValue(key);
  return Array.isArray(posts) ? posts : [];
}

/** Returns the posts that the feed showed last. */
export const readCachedFeed = (feed: CachedFeed): Promise<readonly FeedPost[]> => readPosts(toFeedKey(feed));

/** Returns the posts that all feeds showed last in the shopper's region and language. */
export async function readAllCachedFeeds(attributes: Attributes): Promise<readonly FeedPost[]> {
  const keys = (await getAllKeys()).filter(
    (key) => key.startsWith('/feeds/') && key.endsWith(`/${toRegion(attributes)}`),
  );
  return (await Promise.all(keys.map(readPosts))).flat();
}
