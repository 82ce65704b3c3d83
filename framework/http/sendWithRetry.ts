import { retryableRequestHeaders } from '@platform/network/requestHeaders';
import axios, {
  type AxiosAdapter,
  type AxiosResponse,
  type InternalAxiosRequestConfig,
  isAxiosError,
} from 'axios';
import { TOO_MANY_REQUESTS } from './isTransient';
import { type RetryAfter, readRetryAfter } from './readRetryAfter';

/** Retries are sent within this time, while the shopper is still waiting. */
const RETRY_WITHIN_MS = 8000;

/** The delay if the service sets no Retry-After time. */
const DEFAULT_WAIT_MS = 1000;

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Marks a POST request without side effects, which can be retried like a GET request. */
    isIdempotent?: boolean;
  }
}

type DuringSession = <T>(wait: Promise<T>) => Promise<T>;

let captureSession = (): DuringSession => (wait) => wait;

/**
 * Binds each mutation to the session in which it starts: once the customer has signed out, it fails instead of being
 * retried. `capture` is called when a mutation starts.
 */
export function bindMutationsToSession(capture: () => DuringSession): void {
  captureSession = capture;
}

/**
 * Returns the service of a URL: the host and the first path segment, because one host may serve products, accounts, and
 * sign-ins, each with its own rate limit.
 */
const toService = (url: string): string => url.match(/^[^?#]*?\/\/[^/?#]*(\/[^/?#]*)?/)?.[0] ?? url;

/** Returns whether a request has no side effects. GraphQL queries are POST requests, too. */
const hasNoSideEffects = ({ data, method, isIdempotent }: InternalAxiosRequestConfig): boolean =>
  isIdempotent || method === 'get' || (typeof data === 'string' && /^{"query":"(\\n|\s)*query\b/.test(data));

/** The services that were still busy at the last retry, and have not responded since. */
const stillBusy = new Set<string>();

/**
 * Sends a request, and retries it once if its service is busy, at the time set by the service. There are two
 * exceptions: a mutation is retried only after a 429, because it may have been processed otherwise, and a query isn't
 * retried if the service was still busy at the last retry.
 */
export async function sendWithRetry(
  request: InternalAxiosRequestConfig,
  send: AxiosAdapter,
): Promise<AxiosResponse> {
  const service = toService(axios.getUri(request));
  const isMutation = !hasNoSideEffects(request);
  if (!isMutation) request.headers.set(retryableRequestHeaders);
  const duringSession: DuringSession = isMutation ? captureSession() : (wait) => wait;
  const deadline = performance.now() + RETRY_WITHIN_MS;

  /** Returns the Retry-After time of a busy service, or undefined for any other response. */
  const findRetryAfter = async (attempt: Promise<AxiosResponse>): Promise<RetryAfter | undefined> => {
    const response = await attempt.catch((error) => (isAxiosError(error) ? error.response : undefined));
    const retryAfter = readRetryAfter({ response });
    if (response && !retryAfter) stillBusy.delete(service);
    return retryAfter;
  };

  const firstAttempt = send(request);
  const retryAfter = await findRetryAfter(firstAttempt);
  const mayRetry = isMutation ? retryAfter?.status === TOO_MANY_REQUESTS : !stillBusy.has(service);
  const wait = retryAfter?.ms ?? DEFAULT_WAIT_MS;
  const remaining = deadline - performance.now();
  if (!retryAfter || !mayRetry || wait > remaining) return firstAttempt;
  // Adds jitter, or else all phones would retry at the same time.
  const delay = Math.min(wait * (1 + Math.random()), remaining);
  await duringSession(new Promise((resolve) => setTimeout(resolve, delay)));
  const secondAttempt = send(request);
  if (await findRetryAfter(secondAttempt)) stillBusy.add(service);
  return secondAttempt;
}
