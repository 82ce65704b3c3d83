import { runExclusive } from '@framework/storage/runExclusive';
import { type InTime, withPressTimeout } from './pressTimeout';

/**
 * Makes a change once those before it in its queue are done. The time in the queue is part of the press's timeout, which
 * begins as for `withPressTimeout`. A change that has not begun by its end, or when its customer leaves, is never made.
 */
export const queueChange = <T>(
  queue: string,
  change: (inTime: InTime) => Promise<T>,
  ready: Promise<unknown> = Promise.resolve(),
  pressedAt?: number,
): Promise<T> =>
  withPressTimeout(
    (inTime) =>
      runExclusive(queue, async () => {
        await inTime(ready);
        return change(inTime);
      }),
    pressedAt,
    ready,
  );
