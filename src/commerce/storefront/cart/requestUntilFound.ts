import { runExclusive } from '@framework/storage/runExclusive';
import { runExclusiveAcrossTabs } from '@platform/device/tabs';
import { HANGING_MS } from '@/core/changes/hedgeRequest';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import type { InTime } from '@/core/changes/queueChange';
import { createBackoff } from '@/core/query/resume';
import { delay } from '@/core/utilities/timing';
import { awaitNextBag } from './bagCache';

/**
 * Waits until a request has ended, and tells whether it has. A request that hangs is left behind, and so is one that the press
 * no longer needs, as `canGoOn` tells.
 */
export const awaitUnlessHanging = (request: Promise<unknown>, canGoOn: Promise<unknown>): Promise<boolean> =>
  Promise.race([request.then(() => true), Promise.race([canGoOn, delay(HANGING_MS)]).then(() => false)]);

/**
 * Takes turns with other presses until `find` gives what this press waits for. The answer to another press may bring it, too.
 * After a failure that leaves the outcome unknown, the next turn comes with a growing wait; any other failure ends the loop.
 * `takeTurn` sends one request. It gets the end of the press, at which its turn is over as well.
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
  // While this press waited for its turn, another one may have brought what it wants.
  const takeTurnIfNeeded = async () => (await inTime(find())) ?? (isOver || takeTurn(pressEnd));
  const awaitRetry = (error: unknown) => {
    if (isOutcomeUnknown(error)) return backOff();
    throw error;
  };
  try {
    for (;;) {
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
