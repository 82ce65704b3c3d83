import { RESPONSE_TIMEOUT_MS } from './responseTimeout';

/**
 * Returns whether a web page can be reached, which an iframe doesn't report. Without CORS headers, any response counts,
 * even an error.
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
