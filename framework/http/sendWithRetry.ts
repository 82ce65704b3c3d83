import axios, {
  type AxiosAdapter,
  type AxiosResponse,
  type InternalAxiosRequestConfig,
  isAxiosError,
} from 'axios';
import { type RetryAfter, readRetryAfter } from './readRetryAfter';

/** A retry is sent within this time, so that its response is there while the shopper still waits. */
const RETRY_WITHIN_MS = 8000;

/** The wait for a service that names none. */
const WAIT_MS = 1000;

const TOO_MANY = 429;

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Marks a POST that changes nothing, so that it may be retried like a page. */
    onlyReads?: boolean;
  }
}

type DuringSession = <T>(wait: Promise<T>) => Promise<T>;

let captureSession = (): DuringSession => (wait) => wait;

/**
 * Binds each change to the session in which it begins: once the customer has left, the change is not retried, and its
 * wait fails. The given function is called when a change begins.
 */
export function bindChangesToSession(capture: () => DuringSession): void {
  captureSession = capture;
}

/**
 * The service at a URL: the host, and the first part of the path, since one host may serve products, accounts and
 * sign-ins, each with its own limit.
 */
const toService = (url: string): string => url.match(/^[^?#]*?\/\/[^/?#]*(\/[^/?#]*)?/)?.[0] ?? url;

/** Whether a request changes nothing. GraphQL also posts what only reads. */
const changesNothing = ({ data, method, onlyReads }: InternalAxiosRequestConfig): boolean =>
  onlyReads || method === 'get' || (typeof data === 'string' && /^{"query":"(\\n|\s)*query\b/.test(data));

/** The services that were still busy at the last retry, and have not responded since. */
const stillBusy = new Set<string>();

/**
 * Sends a request, and retries it once if its service is busy, at the time that the service names. Two kinds are not
 * retried: a change that has met anything but a 429, since it may have been made, and whatever only reads from a service
 * that was still busy at the last retry.
 */
export async function sendWithRetry(
  request: InternalAxiosRequestConfig,
  send: AxiosAdapter,
): Promise<AxiosResponse> {
  const service = toService(axios.getUri(request));
  const isChange = !changesNothing(request);
  const duringSession: DuringSession = isChange ? captureSession() : (wait) => wait;
  const end = performance.now() + RETRY_WITHIN_MS;

  /** Reads the Retry-After of a busy service; returns nothing after any other response. */
  const findRetryAfter = async (answer: Promise<AxiosResponse>): Promise<RetryAfter | undefined> => {
    const response = await answer.catch((error) => (isAxiosError(error) ? error.response : undefined));
    const retryAfter = readRetryAfter({ response });
    if (response && !retryAfter) stillBusy.delete(service);
    return retryAfter;
  };

  const answer = send(request);
  const retryAfter = await findRetryAfter(answer);
  const mayRetry = isChange ? retryAfter?.status === TOO_MANY : !stillBusy.has(service);
  const wait = retryAfter?.ms ?? WAIT_MS;
  const left = end - performance.now();
  if (!retryAfter || !mayRetry || wait > left) return answer;
  // All phones that a service has sent away would otherwise be back at once.
  const spread = Math.min(wait * (1 + Math.random()), left);
  await duringSession(new Promise((resolve) => setTimeout(resolve, spread)));
  const second = send(request);
  if (await findRetryAfter(second)) stillBusy.add(service);
  return second;
}
