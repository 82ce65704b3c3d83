import axios, {
  type AxiosAdapter,
  AxiosError,
  type AxiosResponse,
  type InternalAxiosRequestConfig,
  isAxiosError,
} from 'axios';
import { getNow } from '../time/now';
import { awaitPause, getPause, startPause, toService } from './pauses';

/** How long a shopper waits for a page. */
const PATIENCE_MS = 10_000;

/** A change is sent two seconds earlier at the latest: by the end of the ten seconds its answer has to be there. */
const CHANGE_PATIENCE_MS = 8000;

/** A service that wants to be asked at once would soon be asked for nothing else. */
const SHORTEST_WAIT_MS = 1000;

/** A service that names a longer wait has made a mistake, such as to give a date in seconds. */
const LONGEST_WAIT_MS = 24 * 60 * 60 * 1000;

/** The longest wait that a service has not named itself: whoever opens a page is still there after it. */
const LONGEST_GROWN_MS = 8000;

const TOO_MANY = 429;
const UNAVAILABLE = 503;

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Marks a POST that changes nothing, so that it leaves a busy service alone like a page. */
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

const getService = (request: InternalAxiosRequestConfig): string => toService(axios.getUri(request));

/** Whether a request changes nothing. GraphQL also posts what only reads. */
const changesNothing = ({ data, method, onlyReads }: InternalAxiosRequestConfig): boolean =>
  onlyReads || method === 'get' || (typeof data === 'string' && /^{"query":"(\\n|\s)*query\b/.test(data));

/** The milliseconds after which a service wants to be asked again, if it says so: in seconds, or as a date. */
export function readRetryAfter({ headers }: Pick<AxiosResponse, 'headers'>): number | undefined {
  const value: unknown = headers['retry-after'];
  if (!value) return undefined;
  const seconds = Number(value);
  // By the service's clock, if it tells its time, since the phone's may be wrong.
  const now = Date.parse(headers.date) || getNow();
  const ms = Number.isNaN(seconds) ? Date.parse(String(value)) - now : seconds * 1000;
  return Number.isNaN(ms) ? undefined : Math.min(Math.max(ms, SHORTEST_WAIT_MS), LONGEST_WAIT_MS);
}

/** The same for an answer that may be that of a busy service. */
const readWait = (answer: AxiosResponse): number | undefined =>
  answer.status === TOO_MANY || answer.status === UNAVAILABLE ? readRetryAfter(answer) : undefined;

/** How long pages wait for each busy service, and since when. It is forgotten once the service answers anything else. */
const refusals = new Map<string, { at: number; ms: number }>();

/** The name of the pause for changes, which were pressed for: they wait only as long as the service says. */
const toChanges = (service: string): string => `changes at ${service}`;

/**
 * Leaves a service alone for the time that it has named. If it was asked after the last such time, and is still busy, pages
 * wait twice as long as then. Answers to requests of the same moment count once.
 */
function leaveAlone(service: string, named: number, askedAt: number): void {
  const last = refusals.get(service);
  const isStillBusy = last !== undefined && askedAt > last.at;
  const grown = Math.min((last?.ms ?? 0) * (isStillBusy ? 2 : 1), LONGEST_GROWN_MS);
  const ms = Math.max(named, grown);
  refusals.set(service, { at: last && !isStillBusy ? last.at : performance.now(), ms });
  startPause(service, ms);
  startPause(toChanges(service), named);
}

/** Answers in place of a service that is not asked: nothing was done, so a change has not been made either. */
function refuse(request: InternalAxiosRequestConfig): AxiosResponse {
  const service = getService(request);
  const headers = { 'retry-after': String(Math.ceil(getPause(service) / 1000)) };
  const response = { config: request, data: '', headers, status: TOO_MANY, statusText: 'Not asked' };
  if (!request.validateStatus || request.validateStatus(TOO_MANY)) return response;
  const message = `${service} has asked to be left alone for a while.`;
  throw new AxiosError(message, AxiosError.ERR_BAD_REQUEST, request, undefined, response);
}

/**
 * Sends a request when its service wants to be asked. After a status 429 or 503 with `Retry-After`, all requests to that
 * service wait, and this one is sent again, if a shopper would still wait for it. Otherwise it fails at once: what only
 * reads is not even sent, while a change was pressed for. A change that has met a 503 may have been made, so it is not sent
 * again.
 */
export async function heedRetryAfter(
  request: InternalAxiosRequestConfig,
  send: AxiosAdapter,
): Promise<AxiosResponse> {
  const service = getService(request);
  const isChange = !changesNothing(request);
  const end = performance.now() + (isChange ? CHANGE_PATIENCE_MS : PATIENCE_MS);
  const tie: Tie = isChange ? getTie() : (wait) => wait;
  const pause = isChange ? toChanges(service) : service;
  let answer: Promise<AxiosResponse> | undefined;
  for (;;) {
    const isDue = !getPause(pause) || (await tie(awaitPause(pause, end - performance.now())));
    if (!isDue && (answer || !isChange)) return answer ?? refuse(request);
    const askedAt = performance.now();
    answer = send(request);
    const response = await answer.catch((error) => (isAxiosError(error) ? error.response : undefined));
    const wait = response && readWait(response);
    if (response && wait === undefined) refusals.delete(service);
    if (wait === undefined) return answer;
    leaveAlone(service, wait, askedAt);
    if (isChange && response?.status === UNAVAILABLE) return answer;
  }
}
