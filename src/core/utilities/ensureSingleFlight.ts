import { delay } from '@/core/utilities/timing';

type Options = {
  /**
   * The minimum time between two runs. Calls in between return the last outcome. If that was a failure, or with
   * `force`, they share the next run.
   */
  gapMs?: number;
};

/** Makes calls during a run of the operation share that run's outcome. */
export function ensureSingleFlight<T>(
  operation: () => Promise<T>,
  { gapMs = 0 }: Options = {},
): (options?: { force?: boolean }) => Promise<T> {
  let pending: Promise<T> | undefined;
  let last: { endedAt: number; outcome?: Promise<T> } = { endedAt: Number.NEGATIVE_INFINITY };
  const getRemainingMs = () => Math.min(last.endedAt + gapMs - performance.now(), gapMs);
  const run = async () => {
    if (getRemainingMs() > 0) await delay(getRemainingMs());
    return operation();
  };
  // The run is cleared before its callers get the outcome, so that a call in their continuation starts a new run.
  const end = (outcome?: Promise<T>) => {
    pending = undefined;
    last = { endedAt: performance.now(), outcome };
  };
  const start = () => {
    const outcome = run();
    return outcome.then(
      (result) => {
        end(outcome);
        return result;
      },
      (error) => {
        end();
        throw error;
      },
    );
  };
  return ({ force = false } = {}) => {
    if (!pending && !force && last.outcome && getRemainingMs() > 0) return last.outcome;
    pending ??= start();
    return pending;
  };
}
