import { ResponseError } from './responseError';
import { RESPONSE_TIMEOUT_MS } from './responseTimeout';

/** Uses XMLHttpRequest, since React Native's `fetch` treats a truncated response as complete. */
export async function fetchText(url: string): Promise<string> {
  const request = new XMLHttpRequest();
  const timer = setTimeout(() => request.abort(), RESPONSE_TIMEOUT_MS);
  try {
    await new Promise((resolve, reject) => {
      request.onload = resolve;
      // `loadend` also follows an error, `abort` and the phone's own timeout.
      request.onloadend = () => reject(new Error(`${url} could not be fetched`));
      request.open('GET', url);
      request.withCredentials = false;
      request.send();
    });
  } finally {
    clearTimeout(timer);
  }
  if (request.status < 200 || request.status >= 300) {
    throw new ResponseError(url, request.status, (name) => request.getResponseHeader(name));
  }
  return request.responseText;
}
