import { followReader } from '@framework/engagement/service/contentCache';
import { runExclusive } from '@framework/storage/runExclusive';
import { getAllKeys, multiGet, multiRemove, multiSet } from '@platform/storage';

const LIFETIME_MS = 300_000;

/** In characters, of all answers together. Android's store is small, and can't read back much longer texts. */
const LONGEST = 500_000;

const EXPIRY = '/expiresAt';

/** An address within the app would make a key that somebody else may use. */
const canBeKept = (url: string) => /^https?:\/\//.test(url);

const isLater = (expiresAt?: string | null) => Number(expiresAt) > Date.now();

/** What an address answered less than five minutes ago, whichever page asked. */
export async function findKeptAnswer(url: string): Promise<{ data?: unknown } | undefined> {
  if (!canBeKept(url)) return undefined;
  const [kept, expiresAt] = (await multiGet([url, url + EXPIRY])).map(([, text]) => text);
  return kept && isLater(expiresAt) ? JSON.parse(kept) : undefined;
}

/**
 * Removes the old answers, and the oldest ones where a new one finds no room. Each word that is looked up makes an address of its
 * own: in time they would leave the app no room for anything else.
 */
async function makeRoom(length: number): Promise<void> {
  const keys = (await getAllKeys()).filter((key) => canBeKept(key) && key.endsWith(EXPIRY));
  const newestFirst = (await multiGet(keys)).sort(([, one], [, other]) => Number(other) - Number(one));
  let room = LONGEST - length;
  for (const [key, expiresAt] of newestFirst) {
    const url = key.slice(0, -EXPIRY.length);
    const [kept] = await multiGet([url]);
    room -= kept?.[1]?.length ?? 0;
    if (room < 0 || !isLater(expiresAt)) await multiRemove([key, url]);
  }
}

type Answer = { data: unknown; expiresAt: string; isWanted: () => boolean; url: string };

async function keepAnswer({ data, expiresAt, isWanted, url }: Answer): Promise<void> {
  const text = JSON.stringify({ data });
  if (text.length > LONGEST) return;
  await makeRoom(text.length);
  if (!isWanted()) return;
  await multiSet([
    [url, text],
    [url + EXPIRY, expiresAt],
  ]);
}

/** To be called when somebody asks: the answer counts from then. Only its body is kept, nothing of what was asked. */
export function startKeeping(url: string): (data: unknown) => void {
  const expiresAt = String(Date.now() + LIFETIME_MS);
  const isWanted = followReader();
  return (data) => {
    if (!canBeKept(url)) return;
    const keeping = runExclusive(EXPIRY, () => keepAnswer({ data, expiresAt, isWanted, url }));
    // A full device must not cost the answer that has just come.
    keeping.catch(() => undefined);
  };
}
