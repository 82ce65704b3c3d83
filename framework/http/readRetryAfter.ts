import { isObject } from '../guards/isObject';
import { getNow } from '../time/now';

/** Too many requests, and the responses of gateways to an overloaded service. */
const BUSY_STATUSES: readonly unknown[] = [429, 502, 503, 504];

/** The minimum delay, in case a service asks for an immediate retry. */
const SHORTEST_WAIT_MS = 1000;

/** A longer delay is assumed to be a mistake of the service, such as a date in seconds. */
const LONGEST_WAIT_MS = 60 * 60 * 1000;

/** The headers that tell when to retry a request to a busy service. */
export type RetryHeaders = { date?: string; 'retry-after'?: string };

/** Picks the retry headers of a response. Reported failures contain no others. */
export function pickRetryHeaders(headers: Readonly<Record<string, unknown>> = {}): RetryHeaders {
  const { date, 'retry-after': retryAfter } = headers;
  return {
    ...(date ? { date: String(date) } : {}),
    ...(retryAfter ? { 'retry-after': String(retryAfter) } : {}),
  };
}

/** Returns the milliseconds until the retry, if the service sets a time: in seconds, or as a date. */
function readWait({ date, 'retry-after': retryAfter }: RetryHeaders): number | undefined {
  if (!retryAfter) return undefined;
  const seconds = Number(retryAfter);
  // Relative to the service's clock if possible, because the phone's may be wrong.
  const now = Date.parse(date ?? '') || getNow();
  const ms = Number.isNaN(seconds) ? Date.parse(retryAfter) - now : seconds * 1000;
  return Number.isNaN(ms) ? undefined : Math.min(Math.max(ms, SHORTEST_WAIT_MS), LONGEST_WAIT_MS);
}

export type RetryAfter = {
  status: unknown;
  /** The delay set by the service, if any. */
  ms?: number;
};

/** Returns the Retry-After time if a failure means that the service was busy, or undefined for any other failure. */
export function readRetryAfter(failure: unknown): RetryAfter | undefined {
  if (!isObject(failure)) return undefined;
  const { cause, response } = failure;
  if (!isObject(response)) return readRetryAfter(cause);
  const { headers, status } = response;
  if (!BUSY_STATUSES.includes(status)) return undefined;
  return { status, ms: readWait(isObject(headers) ? pickRetryHeaders(headers) : {}) };
}
