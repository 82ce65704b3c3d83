import { getAllKeys, multiGet, multiRemove, multiSet } from '@platform/storage';
import type { AxiosInstance } from 'axios';

/** What feeds were last told, kept on the device for when the service can't be reached. */

export const LAST_FETCH_KEY = 'LAST_ENGAGEMENT_FETCH';

const MINUTE_MS = 60_000;

type Lifetime = { cacheTTLMinutes?: number; useHTTPCache: boolean };

type Request = { path: string; body: unknown; isForced: boolean; tags?: string };

const parse = (text: string | null | undefined): unknown => {
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
};

type Save = (entries: [key: string, text: string][]) => void;

/** A full device must not cost the feed that has just come. */
const save: Save = (entries) => void multiSet(entries).catch(() => undefined);

/** Counts who has read the feeds on this device. */
let reader = 0;

/** To be called before something is fetched: tells later whether it is still the same one who reads the feeds. */
export function followReader(): () => boolean {
  const asker = reader;
  return () => asker === reader;
}

/** To be called before something is fetched, for keeping it: what comes when somebody else reads the feeds is not kept. */
export function startKeeping(): Save {
  const isStillThere = followReader();
  return (entries) => {
    if (isStillThere()) save(entries);
  };
}

/** Whoever reads the feeds next finds nothing that was chosen for the last one. */
export async function forgetContent(): Promise<void> {
  reader += 1;
  const keys = await getAllKeys();
  // Everything that is kept here goes by a path, and what the pages in posts were told by its address.
  await multiRemove(keys.filter((key) => /^(\/|https?:)/.test(key)));
}

export const readStored = async (key: string): Promise<unknown> => parse((await multiGet([key]))[0]?.[1]);

export const noteFetch = (): void => save([[LAST_FETCH_KEY, String(Date.now())]]);

/** The service's answer, or the last one to the same question when it is fresh enough or there is no other. */
export async function requestWithCache(
  client: AxiosInstance,
  { body, isForced, path, tags }: Request,
  { cacheTTLMinutes, useHTTPCache }: Lifetime,
): Promise<unknown> {
  const keep = startKeeping();
  const key = tags ? `${path}/${tags}` : path;
  const keys = [key, `${key}/expiresAt`, `${key}/expiresAtHeaders`];
  const [kept, expiresAt, expiresAtHeaders] = (await multiGet(keys)).map(([, text]) => parse(text));
  const isLater = (time: unknown) => Number(time) > Date.now();
  const isFresh =
    cacheTTLMinutes === undefined ? useHTTPCache && isLater(expiresAtHeaders) : isLater(expiresAt);
  if (kept && isFresh && !isForced) return kept;
  try {
    const { data, headers } = await client.post(path, body);
    const entries: [string, string][] = [
      [key, JSON.stringify(data)],
      [`${key}/expiresAt`, String(Date.now() + MINUTE_MS * (cacheTTLMinutes ?? 0))],
    ];
    const { expires } = headers;
    if (expires) entries.push([`${key}/expiresAtHeaders`, JSON.stringify(Date.parse(expires))]);
    keep(entries);
    noteFetch();
    return data;
  } catch {
    return kept;
  }
}
