import { webcrypto } from 'node:crypto';
import { setImmediate as takeTurn } from 'node:timers/promises';
import axios, { AxiosError, type InternalAxiosRequestConfig } from 'axios';

/** The precision with which times are reported; later ones are ten times less precise. */
const STEP_MS = 100;
const EXACT_MS = 15_000;
const LONGEST_MS = 3_600_000;

/**
 * The delay of a request on its way to the service, and of its response on the way back, in seconds; or that the
 * connection is cut.
 */
type Delay = { there?: number; back?: number; isCut?: boolean };

/** How many turns of the event loop the app gets to process a response, for example to read from storage. */
const TURNS = 20;

/** The size of Node.js's thread pool, which hashes and reads files. */
const THREADS = 4;

/** Waits until each thread has finished its earlier work, which takes long on a busy machine. */
const awaitThreads = () =>
  Promise.all(Array.from({ length: THREADS }, () => webcrypto.subtle.digest('SHA-256', new Uint8Array(1))));

/**
 * Lets time pass for the app only while no request is pending: a minute is over at once, and is as long on a busy
 * machine. The requests go to the local services as always. Call this before the app creates its clients. It applies to
 * the whole file.
 */
export function steerTime() {
  let underWay = 0;
  let lateMs = 0;
  let heldMs = 0;
  const single: (Delay & { match: string })[] = [];
  const findDelay = ({ data }: InternalAxiosRequestConfig) => {
    const place = single.findIndex(({ match }) => String(data).includes(match));
    const [{ back = 0, isCut, there = 0 } = {}] = place < 0 ? [] : single.splice(place, 1);
    return { isCut, late: Math.max(lateMs, back * 1000), held: Math.max(heldMs, there * 1000) };
  };
  const track = <T>(work: Promise<T>): Promise<T> => {
    underWay += 1;
    return work.finally(() => {
      underWay -= 1;
    });
  };
  const send = axios.getAdapter('http');
  axios.defaults.adapter = async (request) => {
    const { held, isCut, late } = findDelay(request);
    if (isCut) {
      setTimeout(() => track(send(request)), held);
      throw new AxiosError('The connection has broken.', AxiosError.ERR_NETWORK, request);
    }
    if (held) await new Promise((resolve) => setTimeout(resolve, held));
    if (request.signal?.aborted) throw new AxiosError('Aborted.', AxiosError.ERR_CANCELED, request);
    const response = track(send(request));
    await response.catch(() => undefined);
    const { timeout = 0 } = request;
    const isTooLate = timeout > 0 && late > timeout;
    if (late) await new Promise((resolve) => setTimeout(resolve, isTooLate ? timeout : late));
    if (isTooLate) throw new AxiosError('The answer is late.', AxiosError.ECONNABORTED, request);
    return response;
  };
  const trackCalls = (owner: object, ...names: string[]) => {
    for (const name of names) {
      const run: (...given: unknown[]) => Promise<unknown> = Reflect.get(owner, name);
      Reflect.set(owner, name, (...given: unknown[]) => track(run.apply(owner, given)));
    }
  };
  // The test's own requests, and another thread's work with the device's secrets.
  trackCalls(globalThis, 'fetch');
  trackCalls(crypto.subtle, 'decrypt', 'encrypt', 'generateKey');
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate', 'clearImmediate'] });

  async function settle(): Promise<void> {
    for (let turn = 0; turn < TURNS; turn += 1) {
      await takeTurn();
      if (turn % 4 === 0) await awaitThreads();
      if (underWay > 0) turn = 0;
    }
  }
  async function pass(ms: number): Promise<void> {
    await jest.advanceTimersByTimeAsync(ms);
    await settle();
  }
  async function until(isReached: () => unknown): Promise<number> {
    const start = performance.now();
    await settle();
    for (;;) {
      const passed = performance.now() - start;
      if (isReached()) return passed / 1000;
      if (passed > LONGEST_MS) throw new Error('It has not come to this within an hour.');
      await pass(passed < EXACT_MS ? STEP_MS : 10 * STEP_MS);
    }
  }
  return {
    /** Delays responses from now on. The services process the requests at once. */
    delayAnswers(seconds: number): void {
      lateMs = seconds * 1000;
    },
    /** Delays requests on their way to the services from now on. */
    delayRequests(seconds: number): void {
      heldMs = seconds * 1000;
    },
    /** Delays only the next request that contains this text. */
    delayNext(match: string, delay: Delay): void {
      single.push({ match, ...delay });
    },
    /** Lets minutes pass without checking anything. */
    async skip(minutes: number): Promise<void> {
      await settle();
      for (let minute = 0; minute < minutes; minute += 1) await pass(60_000);
    },
    /** Lets time pass until a condition holds, and returns the seconds that it took. */
    until,
    /** Lets time pass until a promise settles, and returns its result. Without this, work that waits never ends. */
    async finish<T>(work: Promise<T>): Promise<T> {
      let isOver = false;
      const end = () => {
        isOver = true;
      };
      work.then(end, end);
      await until(() => isOver);
      return work;
    },
  };
}
