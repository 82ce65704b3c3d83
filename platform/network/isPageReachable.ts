import { RESPONSE_TIMEOUT_MS } from './responseTimeout';

/**
 * Whether a web page can be reached. A frame doesn't tell this, and some servers don't let other pages read their
 * responses.
 */
export async function isPageReachable(url: string): Promise<boolean> {
  const signal = AbortSignal.timeout(RESPONSE_TIMEOUT_MS);
  try {
    return (await fetch(url, { signal })).ok;
  } catch {
    return fetch(url, { mode: 'no-cors', signal }).then(
      () => true,
      () => false,
    );
  }
}
