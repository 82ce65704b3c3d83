import { followReader } from '@framework/engagement/service/contentCache';
import { getAllKeys, multiGet, multiRemove, multiSet } from '@platform/storage';

const LIFETIME_MS = 300_000;

/** In characters. Android can't read back much longer ones, nor whatever else is asked for along with them. */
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

/** Each word that is looked up makes an address of its own: in time they would leave the app no room for anything else. */
async function removeOldAnswers(): Promise<void> {
  const keys = (await getAllKeys()).filter((key) => canBeKept(key) && key.endsWith(EXPIRY));
  const old = (await multiGet(keys)).filter(([, expiresAt]) => !isLater(expiresAt));
  await multiRemove(old.flatMap(([key]) => [key, key.slice(0, -EXPIRY.length)]));
}

async function keepAnswer(url: string, data: unknown, expiresAt: string): Promise<void> {
  const answer = JSON.stringify({ data });
  await removeOldAnswers();
  if (answer.length > LONGEST) return;
  await multiSet([
    [url, answer],
    [url + EXPIRY, expiresAt],
  ]);
}

/** To be called when somebody asks: the answer counts from then. Only its body is kept, nothing of what was asked. */
export function startKeeping(url: string): (data: unknown) => void {
  const expiresAt = String(Date.now() + LIFETIME_MS);
  const isReaderThere = followReader();
  return (data) => {
    // A full device must not cost the answer that has just come.
    if (canBeKept(url) && isReaderThere()) keepAnswer(url, data, expiresAt).catch(() => undefined);
  };
}
