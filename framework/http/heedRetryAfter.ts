import axios, {
  type AxiosAdapter,
  AxiosError,
  type AxiosResponse,
  type InternalAxiosRequestConfig,
  isAxiosError,
} from 'axios';
import { awaitPause, getPause, startPause, toService } from './pauses';

/** How long a shopper waits for what they have pressed. */
const PATIENCE_MS = 10_000;

/** A service that wants to be asked at once would soon be asked for nothing else. */
const SHORTEST_WAIT_MS = 1000;

const TOO_MANY = 429;
const UNAVAILABLE = 503;

const getService = (request: InternalAxiosRequestConfig): string => toService(axios.getUri(request));

/** Whether a request changes nothing. GraphQL also posts what only reads. */
const onlyReads = ({ data, method }: InternalAxiosRequestConfig): boolean =>
  method === 'get' || (typeof data === 'string' && /^{"query":"(\\n|\s)*query\b/.test(data));

/** The milliseconds after which a busy service wants to be asked again, if it says so: in seconds, or as a date. */
function readWait({ headers, status }: AxiosResponse): number | undefined {
  const value: unknown = headers['retry-after'];
  if (!value || (status !== TOO_MANY && status !== UNAVAILABLE)) return undefined;
  const seconds = Number(value);
  // Both dates are by the service's clock, since the phone's may be wrong.
  const ms = Number.isNaN(seconds) ? Date.parse(String(value)) - Date.parse(headers.date) : seconds * 1000;
  return Number.isNaN(ms) ? undefined : Math.max(ms, SHORTEST_WAIT_MS);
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
  const isChange = !onlyReads(request);
  const start = performance.now();
  const getLeft = (ms: number) => Math.max(Math.ceil(start + ms - performance.now()), 1);
  let answer: Promise<AxiosResponse> | undefined;
  for (;;) {
    const isDue = await awaitPause(service, getLeft(PATIENCE_MS));
    if (!isDue && (answer || !isChange)) return answer ?? refuse(request);
    const { timeout } = request;
    answer = send({ ...request, timeout: timeout && getLeft(timeout) });
    const response = await answer.catch((error) => (isAxiosError(error) ? error.response : undefined));
    const wait = response && readWait(response);
    if (wait === undefined) return answer;
    startPause(service, wait);
    if (isChange && response?.status === UNAVAILABLE) return answer;
  }
}
