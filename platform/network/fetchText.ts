import { ResponseError } from './responseError';
import { RESPONSE_TIMEOUT_MS } from './responseTimeout';

/**
 * Fetches a text without the HTTP client, for code that runs before the client has loaded. The request has the client's
 * timeout, which also covers the response body. It sends no cookies, since the list of fonts can point to any server.
 */
export async function fetchText(url: string): Promise<string> {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), RESPONSE_TIMEOUT_MS);
  try {
    const response = await fetch(url, { credentials: 'omit', signal: controller.signal });
    if (!response.ok) throw new ResponseError(url, response.status, (name) => response.headers.get(name));
    return await response.text();
  } finally {
    clearTimeout(timer);
  }
}
