import { runExclusive } from '@framework/storage/runExclusive';
import { type WithinTimeout, withPressTimeout } from './pressTimeout';

/**
 * Runs the changes of a queue one at a time. The timeout of `withPressTimeout` starts after `ready`, and includes the
 * time in the queue. A change that has not started before the timeout or the end of the session is never sent.
 */
export const queueChange = <T>(
  queue: string,
  change: (withinTimeout: WithinTimeout) => Promise<T>,
  ready: Promise<unknown> = Promise.resolve(),
  pressedAt?: number,
): Promise<T> =>
  withPressTimeout(
    (withinTimeout) =>
      runExclusive(queue, async () => {
        await withinTimeout(ready);
        return change(withinTimeout);
      }),
    pressedAt,
    ready,
  );
