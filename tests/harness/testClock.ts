import { webcrypto } from 'node:crypto';
import { setImmediate as takeTurn } from 'node:timers/promises';
import axios, { AxiosError, type InternalAxiosRequestConfig } from 'axios';

/** The precision with which times are reported; later ones are ten times less precise. */
const PRECISION_MS = 100;
const PRECISE_UNTIL_MS = 15_000;
const MAX_MS = 3_600_000;

/**
 * The delay of a request on its way to the service, and of its response on the way back, in seconds; or that the
 * connection is cut.
 */
type Delay = { requestSeconds?: number; responseSeconds?: number; isDisconnected?: boolean };

/** How many turns of the event loop the app gets to process a response, for example to read from storage. */
const EVENT_LOOP_TURNS = 20;

/** The size of Node.js's thread pool, which hashes and reads files. */
const THREADS = 4;

/** Waits until each thread has finished its earlier work, which takes long on a busy machine. */
const awaitThreads = () =>
  Promise.all(Array.from({ length: THREADS }, () => webcrypto.subtle.digest('SHA-256', new Uint8Array(1))));

/**
 * Lets time pass for the app only while no request is pending: a minute passes immediately, even on a busy
 * machine. The requests go to the local services as always. Call this before the app creates its clients. It applies to
 * the whole file.
 */
export function createTestClock() {
  let pendingCalls = 0;
  let responseDelayMs = 0;
  let requestDelayMs = 0;
  const nextDelays: (Delay & { match: string })[] = [];
  const findDelay = ({ data }: InternalAxiosRequestConfig) => {
    const index = nextDelays.findIndex(({ match }) => String(data).includes(match));
    const [{ responseSeconds = 0, isDisconnected, requestSeconds = 0 } = {}] =
      index < 0 ? [] : nextDelays.splice(index, 1);
    return {
      isDisconnected,
      responseDelay: Math.max(responseDelayMs, responseSeconds * 1000),
      requestDelay: Math.max(requestDelayMs, requestSeconds * 1000),
    };
  };
  const track = <T>(work: Promise<T>): Promise<T> => {
    pendingCalls += 1;
    return work.finally(() => {
      pendingCalls -= 1;
    });
  };
  const send = axios.getAdapter('http');
  axios.defaults.adapter = async (request) => {
    const { isDisconnected, requestDelay, responseDelay } = findDelay(request);
    if (isDisconnected) {
      setTimeout(() => track(send(request)), requestDelay);
      throw new AxiosError('The connection has broken.', AxiosError.ERR_NETWORK, request);
    }
    if (requestDelay) await new Promise((resolve) => setTimeout(resolve, requestDelay));
    if (request.signal?.aborted) throw new AxiosError('Aborted.', AxiosError.ERR_CANCELED, request);
    const response = track(send(request));
    await response.catch(() => undefined);
    const { timeout = 0 } = request;
    const isTooLate = timeout > 0 && responseDelay > timeout;
    if (responseDelay)
      await new Promise((resolve) => setTimeout(resolve, isTooLate ? timeout : responseDelay));
    if (isTooLate) throw new AxiosError('The response is late.', AxiosError.ECONNABORTED, request);
    return response;
  };
  const trackCalls = (owner: object, ...names: string[]) => {
    for (const name of names) {
      const run: (...args: unknown[]) => Promise<unknown> = Reflect.get(owner, name);
      Reflect.set(owner, name, (...args: unknown[]) => track(run.apply(owner, args)));
    }
  };
  // The test's own requests, and another thread's work with the device's secrets.
  trackCalls(globalThis, 'fetch');
  trackCalls(crypto.subtle, 'decrypt', 'encrypt', 'generateKey');
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate', 'clearImmediate'] });

  async function settle(): Promise<void> {
    for (let round = 0; round < EVENT_LOOP_TURNS; round += 1) {
      await takeTurn();
      if (round % 4 === 0) await awaitThreads();
      if (pendingCalls > 0) round = 0;
    }
  }
  async function advance(ms: number): Promise<void> {
    await jest.advanceTimersByTimeAsync(ms);
    await settle();
  }
  async function waitUntil(condition: () => unknown): Promise<number> {
    const start = performance.now();
    await settle();
    for (;;) {
      const elapsed = performance.now() - start;
      if (condition()) return elapsed / 1000;
      if (elapsed > MAX_MS) throw new Error('The condition was not met within an hour.');
      await advance(elapsed < PRECISE_UNTIL_MS ? PRECISION_MS : 10 * PRECISION_MS);
    }
  }
  return {
    /** Delays responses from now on. The services process the requests immediately. */
    delayResponses(seconds: number): void {
      responseDelayMs = seconds * 1000;
    },
    /** Delays requests on their way to the services from now on. */
    delayRequests(seconds: number): void {
      requestDelayMs = seconds * 1000;
    },
    /** Delays only the next request that contains this text. */
    delayNext(match: string, delay: Delay): void {
      nextDelays.push({ match, ...delay });
    },
    /** Lets minutes pass without checking anything. */
    async skipMinutes(minutes: number): Promise<void> {
      await settle();
      for (let minute = 0; minute < minutes; minute += 1) await advance(60_000);
    },
    /** Lets time pass until a condition holds, and returns the seconds that it took. */
    until: waitUntil,
    /** Lets time pass until a promise settles, and returns its result. Without this, work that waits never ends. */
    async finish<T>(work: Promise<T>): Promise<T> {
      let hasSettled = false;
      const end = () => {
        hasSettled = true;
      };
      work.then(end, end);
      await waitUntil(() => hasSettled);
      return work;
    },
  };
}
