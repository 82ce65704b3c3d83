import { isObject } from '@framework/guards/isObject';
import { deleteCacheFile, readCacheFile, writeCacheFile } from '@platform/storage/cacheFiles';
import { getAllKeys, multiGet, multiRemove, multiSet } from '@platform/storage/storage';
import type { AxiosInstance } from 'axios';
import type { FeedPost, FeedTag } from '../records';
import { assignIds } from './blockIds';
import { READING } from './http';
import { listRecords } from './listRecords';
import type { PostResponse } from './posts';
import type { Attributes } from './TarvikService';

/* Caches what the feeds showed last, so that it is available at once on the next start, and offline. */

export const LAST_FETCH_KEY = 'LAST_ENGAGEMENT_FETCH';

const MINUTE_MS = 60_000;

type Lifetime = { cacheTTLMinutes?: number; useHTTPCache: boolean };

type Request = {
  path: string;
  body: unknown;
  isForced: boolean;
  tags?: string;
  /** False for callers with their own cache: the request then throws if the service fails. */
  isCached?: boolean;
};

/** A feed, as sent by the service. */
type ContentResponse = { posts: readonly PostResponse[]; tags?: readonly FeedTag[] };

const isContent = (response: unknown): response is ContentResponse =>
  isObject(response) && Array.isArray(response.posts);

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
const LONGEST = 500_000;
/** Marks a value that is stored in a file instead. */
const IN_FILE = 'in a file';

const toFile = (key: string) => `content/${encodeURIComponent(key)}`;

/** Values that the device can't read count as missing. */
async function readTexts(keys: readonly string[]): Promise<(string | null | undefined)[]> {
  try {
    const entries = await multiGet(keys);
    return await Promise.all(
      entries.map(([key, text]) => (text === IN_FILE ? readCacheFile(toFile(key)) : text)),
    );
  } catch {
    return [];
  }
}

type Save = (entries: [key: string, text: string][]) => void;

/** Failures are ignored: a full disk must not prevent the loaded feed from being shown. */
const save: Save = (entries) => void multiSet(entries).catch(() => undefined);

async function saveLong([key, text]: [string, string], isWanted: () => boolean): Promise<void> {
  await writeCacheFile(toFile(key), text);
  if (isWanted()) await multiSet([[key, IN_FILE]]);
  else await deleteCacheFile(toFile(key));
}

/** Incremented whenever another shopper follows on this device. */
let reader = 0;

/** Call this before a fetch. The returned function reports whether the shopper is still the same. */
export function trackShopper(): () => boolean {
  const asker = reader;
  return () => asker === reader;
}

/** Call this before a fetch. The returned function caches the response, unless the shopper has changed. */
export function startCaching(): Save {
  const isStillThere = trackShopper();
  return (entries) => {
    if (!isStillThere()) return;
    const isLong = ([, text]: [string, string]) => text.length > LONGEST;
    save(entries.filter((entry) => !isLong(entry)));
    for (const entry of entries.filter(isLong)) saveLong(entry, isStillThere).catch(() => undefined);
  };
}

/** Removes all cached content when another shopper follows, because it was selected for the previous one. */
export async function forgetContent(): Promise<void> {
  reader += 1;
  // Content is cached under the path of its request, and the data of pages in posts under its URL.
  const keys = (await getAllKeys()).filter((key) => /^(\/|https?:)/.test(key));
  await multiRemove(keys);
  // A file whose key is gone would never be found again.
  await Promise.allSettled(keys.map((key) => deleteCacheFile(toFile(key))));
}

export const readStored = async (key: string): Promise<unknown> => parse((await readTexts([key]))[0]);

export const saveFetchTime = (): void => save([[LAST_FETCH_KEY, String(Date.now())]]);

/** Sends a request, or returns the cached response if it is fresh enough or the service fails. */
export async function requestWithCache(
  client: AxiosInstance,
  { body, isForced, isCached = true, path, tags }: Request,
  { cacheTTLMinutes, useHTTPCache }: Lifetime,
): Promise<ContentResponse | undefined> {
  const keep = startCaching();
  const ask = async () => {
    const { data, headers } = await client.post<unknown>(path, body, READING);
    if (!isContent(data)) throw new Error('The answer has no list of posts.');
    saveFetchTime();
    return { data, headers };
  };
  if (!isCached) return (await ask()).data;
  const key = tags ? `${path}/${tags}` : path;
  const keys = [key, `${key}/expiresAt`, `${key}/expiresAtHeaders`];
  const [last, expiresAt, expiresAtHeaders] = (await readTexts(keys)).map(parse);
  const stored = isContent(last) ? last : undefined;
  const isLater = (time: unknown) => Number(time) > Date.now();
  const isFresh =
    cacheTTLMinutes === undefined ? useHTTPCache && isLater(expiresAtHeaders) : isLater(expiresAt);
  if (stored && isFresh && !isForced) return stored;
  try {
    const { data, headers } = await ask();
    const entries: [string, string][] = [
      [key, JSON.stringify(data)],
      [`${key}/expiresAt`, String(Date.now() + MINUTE_MS * (cacheTTLMinutes ?? 0))],
    ];
    const { expires } = headers;
    if (expires) entries.push([`${key}/expiresAtHeaders`, JSON.stringify(Date.parse(expires))]);
    keep(entries);
    return data;
  } catch {
    return stored;
  }
}

type ShownFeed = { messageTypeId: number; tags?: string | readonly string[]; attributes: Attributes };

/** The attributes that determine prices and language. Posts are cached separately for each combination. */
const PLACE = ['customerRegion', 'Country', 'language'] as const;

const toPlace = (attributes: Attributes): string => PLACE.map((name) => attributes[name] ?? '').join('-');

const FEEDS = '/feeds/';

const toKey = ({ attributes, messageTypeId, tags = [] }: ShownFeed): string =>
  `${FEEDS}${messageTypeId}/${[tags].flat().join('-')}/${toPlace(attributes)}`;

export const cacheFeed = (keep: Save, feed: ShownFeed, posts: readonly FeedPost[]): void =>
  keep([[toKey(feed), JSON.stringify(posts)]]);

async function readPosts(key: string): Promise<readonly FeedPost[]> {
  const posts = await readStored(key);
  // An earlier version of the app cached posts without ids for their blocks.
  return listRecords<FeedPost>(Array.isArray(posts) ? posts : []).map(assignIds);
}

/** Returns the posts that the feed showed last. */
export const readCachedFeed = (feed: ShownFeed): Promise<readonly FeedPost[]> => readPosts(toKey(feed));

/** Returns the cached posts of all feeds for the same region, country, and language. */
export async function readCachedPosts(attributes: Attributes): Promise<readonly FeedPost[]> {
  const place = `/${toPlace(attributes)}`;
  const keys = (await getAllKeys()).filter((key) => key.startsWith(FEEDS) && key.endsWith(place));
  return (await Promise.all(keys.map(readPosts))).flat();
}
