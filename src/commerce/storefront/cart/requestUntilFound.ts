import { runExclusive } from '@framework/storage/runExclusive';
import { runExclusiveAcrossTabs } from '@platform/device/tabs';
import { createBackoff } from '@/core/changes/createBackoff';
import { HANGING_MS } from '@/core/changes/hedgeRequest';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import type { InTime } from '@/core/changes/pressTimeout';
import { delay } from '@/core/utilities/timing';
import { awaitNextBag } from './bagCache';

/**
 * Waits for a request, and tells whether it has ended. One that hangs is left behind: the next request goes out beside it. So is
 * one that is `noLongerNeeded`.
 */
export const awaitUnlessHanging = (
  request: Promise<unknown>,
  noLongerNeeded: Promise<unknown>,
): Promise<boolean> =>
  Promise.race([
    request.then(() => true),
    Promise.race([noLongerNeeded, delay(HANGING_MS)]).then(() => false),
  ]);

/**
 * Sends requests for a press, and retries them, until `find` gives what the press waits for. The answer to another press may
 * bring it, too: presses take turns. After a failure that leaves the outcome unknown, the next turn comes with backoff; any
 * other failure ends the loop. `takeTurn` gets the end of the press, at which its turn is over as well.
 */
export async function requestUntilFound<T>(
  inTime: InTime,
  find: () => Promise<T | undefined>,
  takeTurn: (pressEnd: Promise<void>) => Promise<unknown>,
): Promise<T> {
  const backOff = createBackoff();
  let turn: Promise<unknown> | undefined;
  let isOver = false;
  let endPress = () => {};
  const pressEnd = new Promise<void>((resolve) => {
    endPress = resolve;
  });
  const takeTurnIfNeeded = async () => {
    // Another press may have brought it while this one waited for its turn.
    const found = await inTime(find());
    return found === undefined && !isOver ? takeTurn(pressEnd) : undefined;
  };
  const awaitRetry = (error: unknown) => {
    if (isOutcomeUnknown(error)) return backOff();
    throw error;
  };
  try {
    for (;;) {
      // Begun before `find`, so that no answer comes unnoticed in between.
      const nextBag = awaitNextBag();
      const found = await inTime(find());
      if (found !== undefined) return found;
      // Browser tabs take turns, too, so that they don't make a bag each.
      turn ??= runExclusive('bag', () => runExclusiveAcrossTabs('bag', takeTurnIfNeeded))
        .catch(awaitRetry)
        .finally(() => {
          turn = undefined;
        });
      await inTime(Promise.race([turn, nextBag]));
    }
  } finally {
    isOver = true;
    endPress();
  }
}
