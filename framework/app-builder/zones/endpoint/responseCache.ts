import { rememberShopper } from '@framework/engagement/service/contentCache';
import { runExclusive } from '@framework/storage/runExclusive';
import { getAllKeys, multiGet, multiRemove, multiSet } from '@platform/storage/storage';

const LIFETIME_MS = 300_000;

/** The maximum total length of the responses cached for pages, since Android's storage is limited. */
const MAX_LENGTH = 500_000;

const EXPIRY = '/expiresAt';

/**
 * Returns whether the response of a URL can be cached. The URL is the key, and one without a host could be a key of
 * other code.
 */
const isCacheable = (url: string) => /^https?:\/\//.test(url);

/** Returns whether less than five minutes have passed. If more than that is left, the clock has been set back. */
function isFresh(expiresAt?: string | null): boolean {
  const remaining = Number(expiresAt) - Date.now();
  return remaining > 0 && remaining <= LIFETIME_MS;
}

/** Finds a response of the URL that is less than five minutes old, regardless of the page that requested it. */
export async function findCachedResponse(url: string): Promise<{ data?: unknown } | undefined> {
  if (!isCacheable(url)) return undefined;
  const [cached, expiresAt] = (await multiGet([url, url + EXPIRY])).map(([, text]) => text);
  return cached && isFresh(expiresAt) ? JSON.parse(cached) : undefined;
}

/**
 * Removes expired responses, and the oldest of the others if there is no space for a new one. Each search term has its
 * own URL, so the responses would fill the app's storage over time.
 */
async function freeSpace(length: number): Promise<void> {
  const keys = (await getAllKeys()).filter((key) => isCacheable(key) && key.endsWith(EXPIRY));
  const newestFirst = (await multiGet(keys)).sort(([, first], [, second]) => Number(second) - Number(first));
  let space = MAX_LENGTH - length;
  for (const [key, expiresAt] of newestFirst) {
    const url = key.slice(0, -EXPIRY.length);
    const [cached] = await multiGet([url]);
    space -= cached?.[1]?.length ?? 0;
    if (space < 0 || !isFresh(expiresAt)) await multiRemove([key, url]);
  }
}

type CacheableResponse = { data: unknown; expiresAt: string; isSameShopper: () => boolean; url: string };

async function storeResponse({ data, expiresAt, isSameShopper, url }: CacheableResponse): Promise<void> {
  const text = JSON.stringify({ data });
  if (text.length > MAX_LENGTH) return;
  await freeSpace(text.length);
  if (!isSameShopper()) return;
  await multiSet([
    [url, text],
    [url + EXPIRY, expiresAt],
  ]);
}

/** Returns a function that caches the response body. Call this with the request, when the five minutes start. */
export function prepareCaching(url: string): (data: unknown) => void {
  const expiresAt = String(Date.now() + LIFETIME_MS);
  const isSameShopper = rememberShopper();
  return (data) => {
    if (!isCacheable(url)) return;
    const storing = runExclusive(EXPIRY, () => storeResponse({ data, expiresAt, isSameShopper, url }));
    // The response itself must not fail if the device is full.
    storing.catch(() => undefined);
  };
}
