import { multiGet, multiSet } from '@platform/storage';

const LIFETIME_MS = 300_000;

const expiryKey = (url: string) => `${url}/expiresAt`;

/** An address within the app would make a key that somebody else may use. */
const canBeKept = (url: string) => /^https?:\/\//.test(url);

/** What an address answered less than five minutes ago, whichever page asked. */
export async function findKeptAnswer(url: string): Promise<{ data?: unknown } | undefined> {
  if (!canBeKept(url)) return undefined;
  const [kept, expiresAt] = (await multiGet([url, expiryKey(url)])).map(([, text]) => text);
  return kept && Number(expiresAt) > Date.now() ? JSON.parse(kept) : undefined;
}

/** To be called when somebody asks: the answer counts from then. Only its body is kept, nothing of what was asked. */
export function startKeeping(url: string): (data: unknown) => void {
  const expiresAt = String(Date.now() + LIFETIME_MS);
  return (data) => {
    if (!canBeKept(url)) return;
    // A full device must not cost the answer that has just come.
    multiSet([
      [url, JSON.stringify({ data })],
      [expiryKey(url), expiresAt],
    ]).catch(() => undefined);
  };
}
