import { runExclusive } from '@framework/storage/runExclusive';
import { type InTime, withPressTimeout } from './pressTimeout';

/**
 * Makes a change after those before it in its queue. The time in the queue is part of the press's timeout, which starts
 * as for `withPressTimeout`. A change that has not started by its end, or when its customer leaves, is never made.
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
