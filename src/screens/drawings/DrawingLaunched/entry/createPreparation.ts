import { NoResponse } from '@/core/changes/NoResponse';
import { PRESS_TIMEOUT_MS } from '@/core/changes/pressTimeout';
import { captureSession, duringSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';

/** Notes the response of a step, which shows that there is a connection. */
export type Step = <W>(response: Promise<W>) => Promise<W>;

type Preparation<T> = { answeredAt: number; endedAt: number; name: string; outcome: Promise<T> };

/**
 * Makes the function by which a press prepares something that it then opens, such as a checkout. The press gives up
 * after ten seconds without a response. What comes later serves the same press again: while it is on its way, and for
 * ten seconds after that. Another press waits for its end, so that nothing is made twice.
 */
export function createPreparation<T>(): (name: string, prepare: (step: Step) => Promise<T>) => Promise<T> {
  let late: Preparation<T> | undefined;

  const begin = (name: string, prepare: (step: Step) => Promise<T>): Preparation<T> => {
    // The press may have given up long before its customer leaves.
    const duringOwnSession = captureSession();
    const step: Step = async (response) => {
      const result = await duringOwnSession(response);
      begun.answeredAt = performance.now();
      return result;
    };
    const begun: Preparation<T> = {
      answeredAt: 0,
      endedAt: Number.POSITIVE_INFINITY,
      name,
      outcome: Promise.resolve().then(() => prepare(step)),
    };
    begun.outcome.then(
      () => {
        begun.endedAt = performance.now();
      },
      () => {
        if (late === begun) late = undefined;
      },
    );
    return begun;
  };

  /** Waits for the end of a preparation, as long as there are answers. */
  async function awaitEnd(preparation: Preparation<T>): Promise<void> {
    const pressedAt = performance.now();
    const end = preparation.outcome.then(
      () => true,
      () => true,
    );
    for (;;) {
      const left = Math.max(pressedAt, preparation.answeredAt) + PRESS_TIMEOUT_MS - performance.now();
      if (left <= 0) throw new NoResponse();
      if (await duringSession(Promise.race([end, delay(left)]))) return;
    }
  }

  return async (name, prepare) => {
    const previous = late;
    if (previous && previous.name !== name) await awaitEnd(previous);
    const isThere = previous?.name === name && performance.now() - previous.endedAt < PRESS_TIMEOUT_MS;
    const preparation = isThere ? previous : begin(name, prepare);
    late = preparation;
    await awaitEnd(preparation);
    late = undefined;
    return duringSession(preparation.outcome);
  };
}
