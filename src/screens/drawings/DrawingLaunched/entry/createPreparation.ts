import { NoResponseError } from '@/core/changes/NoResponseError';
import { PRESS_TIMEOUT_MS } from '@/core/changes/queueChange';
import { captureSession, duringSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';

/** Awaits a response, and records when it arrived, as proof that there is a connection. */
export type AwaitResponse = <W>(response: Promise<W>) => Promise<W>;

type Preparation<T> = { respondedAt: number; endedAt: number; key: string; outcome: Promise<T> };

/**
 * Creates a function that prepares something for a press to open, such as a checkout. The press times out after ten
 * seconds without a response. Another press with the same key reuses a preparation that is still pending, or that
 * ended less than ten seconds ago. A press with another key waits for it, since both may change the same cart.
 */
export function createPreparation<T>(): (
  key: string,
  prepare: (awaitResponse: AwaitResponse) => Promise<T>,
) => Promise<T> {
  let latest: Preparation<T> | undefined;

  const begin = (key: string, prepare: (awaitResponse: AwaitResponse) => Promise<T>): Preparation<T> => {
    // The press may have timed out long before its customer signs out.
    const duringOwnSession = captureSession();
    const awaitResponse: AwaitResponse = async (response) => {
      const result = await duringOwnSession(response);
      preparation.respondedAt = performance.now();
      return result;
    };
    const preparation: Preparation<T> = {
      respondedAt: 0,
      endedAt: Number.POSITIVE_INFINITY,
      key,
      outcome: Promise.resolve().then(() => prepare(awaitResponse)),
    };
    preparation.outcome.then(
      () => {
        preparation.endedAt = performance.now();
      },
      () => {
        if (latest === preparation) latest = undefined;
      },
    );
    return preparation;
  };

  /** Waits for the end of a preparation, as long as responses keep arriving. */
  async function awaitEnd(preparation: Preparation<T>): Promise<void> {
    const pressedAt = performance.now();
    const end = preparation.outcome.then(
      () => true,
      () => true,
    );
    for (;;) {
      const remainingMs = Math.max(pressedAt, preparation.respondedAt) + PRESS_TIMEOUT_MS - performance.now();
      if (remainingMs <= 0) throw new NoResponseError();
      if (await duringSession(Promise.race([end, delay(remainingMs)]))) return;
    }
  }

  return async (key, prepare) => {
    const previous = latest;
    if (previous && previous.key !== key) await awaitEnd(previous);
    const isReusable = previous?.key === key && performance.now() - previous.endedAt < PRESS_TIMEOUT_MS;
    const preparation = isReusable ? previous : begin(key, prepare);
    latest = preparation;
    await awaitEnd(preparation);
    latest = undefined;
    return duringSession(preparation.outcome);
  };
}
