import axios, {
  type AxiosAdapter,
  type AxiosResponse,
  type InternalAxiosRequestConfig,
  isAxiosError,
} from 'axios';
import { type RetryAfter, readRetryAfter } from './readRetryAfter';

/** A request is sent again within this time, so that its answer is there while the shopper still waits. */
const RETRY_WITHIN_MS = 8000;

/** The wait for a service that names none. */
const WAIT_MS = 1000;

const TOO_MANY = 429;

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Marks a POST that changes nothing, so that it may be sent again like a page. */
    onlyReads?: boolean;
  }
}

type Tie = <T>(wait: Promise<T>) => Promise<T>;

let getTie = (): Tie => (wait) => wait;

/**
 * Sets what ends a change's wait with a failure, for instance because the customer has left who has made it. The function
 * is called when the change begins.
 */
export function tieChanges(given: () => Tie): void {
  getTie = given;
}

/**
 * The service at an address: the host, and the first part of the path, since one host may serve products, accounts and
 * sign-ins, each with its own limit.
 */
const toService = (address: string): string =>
  address.match(/^[^?#]*?\/\/[^/?#]*(\/[^/?#]*)?/)?.[0] ?? address;

/** Whether a request changes nothing. GraphQL also posts what only reads. */
const changesNothing = ({ data, method, onlyReads }: InternalAxiosRequestConfig): boolean =>
  onlyReads || method === 'get' || (typeof data === 'string' && /^{"query":"(\\n|\s)*query\b/.test(data));

let repeats = 0;

/** Notes that a request is sent again: what it brings is newer than the question. */
export function noteRetry(): void {
  repeats += 1;
}

export const countRetries = (): number => repeats;

/** The services that were still busy when a request was repeated, and have not answered since. */
const stillBusy = new Set<string>();

/**
 * Sends a request, and once more if its service is busy, when that wants to be asked. A change that has met anything but a
 * 429 may have been made, so it is not repeated; nor is what reads from a service that was still busy at the last repeat.
 */
export async function sendWithRetry(
  request: InternalAxiosRequestConfig,
  send: AxiosAdapter,
): Promise<AxiosResponse> {
  const service = toService(axios.getUri(request));
  const isChange = !changesNothing(request);
  const tie: Tie = isChange ? getTie() : (wait) => wait;
  const end = performance.now() + RETRY_WITHIN_MS;

  /** The wish of a busy service to be asked later; nothing after any other end. */
  const findLater = async (answer: Promise<AxiosResponse>): Promise<RetryAfter | undefined> => {
    const response = await answer.catch((error) => (isAxiosError(error) ? error.response : undefined));
    const later = readRetryAfter({ response });
    if (response && !later) stillBusy.delete(service);
    return later;
  };

  const answer = send(request);
  const later = await findLater(answer);
  const isRepeated = isChange ? later?.status === TOO_MANY : !stillBusy.has(service);
  const wait = later?.ms ?? WAIT_MS;
  const left = end - performance.now();
  if (!later || !isRepeated || wait > left) return answer;
  // All phones that a service has sent away would otherwise be back at once.
  const spread = Math.min(wait * (1 + Math.random()), left);
  await tie(new Promise((resolve) => setTimeout(resolve, spread)));
  noteRetry();
  const second = send(request);
  if (await findLater(second)) stillBusy.add(service);
  return second;
}
