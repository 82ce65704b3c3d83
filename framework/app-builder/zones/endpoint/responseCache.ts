import { followReader } from '@framework/engagement/service/contentCache';
import { runExclusive } from '@framework/storage/runExclusive';
import { getAllKeys, multiGet, multiRemove, multiSet } from '@platform/storage/storage';

const LIFETIME_MS = 300_000;

/**
 * The most characters that all responses kept for pages may have together. Android's storage is small, and can't read
 * back much longer texts.
 */
const LONGEST = 500_000;

const EXPIRY = '/expiresAt';

/**
 * Whether the response of a URL can be kept. The URL is the key, and one without a host might be a key of other code.
 */
const canBeKept = (url: string) => /^https?:\/\//.test(url);

/** Whether the five minutes are not over. With more than that left, the clock was set back meanwhile. */
function isFresh(expiresAt?: string | null): boolean {
  const left = Number(expiresAt) - Date.now();
  return left > 0 && left <= LIFETIME_MS;
}

/** Finds the response that a URL gave less than five minutes ago, whichever page sent the request. */
export async function findCachedResponse(url: string): Promise<{ data?: unknown } | undefined> {
  if (!canBeKept(url)) return undefined;
  const [kept, expiresAt] = (await multiGet([url, url + EXPIRY])).map(([, text]) => text);
  return kept && isFresh(expiresAt) ? JSON.parse(kept) : undefined;
}

/**
 * Removes the old responses, and the oldest of the others if a new one finds no room. Each word that a shopper looks up
 * makes a URL of its own, and in time the responses would fill the app's storage.
 */
async function makeRoom(length: number): Promise<void> {
  const keys = (await getAllKeys()).filter((key) => canBeKept(key) && key.endsWith(EXPIRY));
  const newestFirst = (await multiGet(keys)).sort(([, one], [, other]) => Number(other) - Number(one));
  let room = LONGEST - length;
  for (const [key, expiresAt] of newestFirst) {
    const url = key.slice(0, -EXPIRY.length);
    const [kept] = await multiGet([url]);
    room -= kept?.[1]?.length ?? 0;
    if (room < 0 || !isFresh(expiresAt)) await multiRemove([key, url]);
  }
}

type Response = { data: unknown; expiresAt: string; isWanted: () => boolean; url: string };

async function keepResponse({ data, expiresAt, isWanted, url }: Response): Promise<void> {
  const text = JSON.stringify({ data });
  if (text.length > LONGEST) return;
  await makeRoom(text.length);
  if (!isWanted()) return;
  await multiSet([
    [url, text],
    [url + EXPIRY, expiresAt],
  ]);
}

/**
 * Must be called when the request is sent, since the five minutes begin then. The returned function keeps the body of
 * the response, and nothing of the request.
 */
export function startCaching(url: string): (data: unknown) => void {
  const expiresAt = String(Date.now() + LIFETIME_MS);
  const isWanted = followReader();
  return (data) => {
    if (!canBeKept(url)) return;
    const keeping = runExclusive(EXPIRY, () => keepResponse({ data, expiresAt, isWanted, url }));
    // The response itself must not fail because the device is full.
    keeping.catch(() => undefined);
  };
}
