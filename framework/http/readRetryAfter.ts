import { isObject } from '../guards/isObject';
import { getNow } from '../time/now';

/** Too many requests, and what gateways say in place of a service that is overloaded. */
const BUSY: readonly unknown[] = [429, 502, 503, 504];

/** A service that wants to be asked at once would soon be asked for nothing else. */
const SHORTEST_WAIT_MS = 1000;

/** A service that names a longer wait has made a mistake, such as to give a date in seconds. */
const LONGEST_WAIT_MS = 60 * 60 * 1000;

/** The headers by which a busy service says when to retry. */
export type TimeHeaders = { date?: string; 'retry-after'?: string };

/** Keeps only these headers, for failures that are reported. */
export function pickTimes(headers: Readonly<Record<string, unknown>> = {}): TimeHeaders {
  const { date, 'retry-after': retryAfter } = headers;
  return {
    ...(date ? { date: String(date) } : {}),
    ...(retryAfter ? { 'retry-after': String(retryAfter) } : {}),
  };
}

/** The milliseconds until the retry, if the service names a time: in seconds, or as a date. */
function readWait({ date, 'retry-after': retryAfter }: TimeHeaders): number | undefined {
  if (!retryAfter) return undefined;
  const seconds = Number(retryAfter);
  // By the service's clock, if it tells its time, since the phone's may be wrong.
  const now = Date.parse(date ?? '') || getNow();
  const ms = Number.isNaN(seconds) ? Date.parse(retryAfter) - now : seconds * 1000;
  return Number.isNaN(ms) ? undefined : Math.min(Math.max(ms, SHORTEST_WAIT_MS), LONGEST_WAIT_MS);
}

export type RetryAfter = {
  status: unknown;
  /** The milliseconds that the service has named, if it has. */
  ms?: number;
};

/** Reads from a failure that a service was busy, and its Retry-After time. Any other failure gives nothing. */
export function readRetryAfter(failure: unknown): RetryAfter | undefined {
  if (!isObject(failure)) return undefined;
  const { cause, response } = failure;
  if (!isObject(response)) return readRetryAfter(cause);
  const { headers, status } = response;
  if (!BUSY.includes(status)) return undefined;
  return { status, ms: readWait(isObject(headers) ? pickTimes(headers) : {}) };
}
