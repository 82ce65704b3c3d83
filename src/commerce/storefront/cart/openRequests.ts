import { isNetworkError } from '@/core/changes/isOutcomeUnknown';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { perSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { awaitNextBag, getTrustedBag, invalidateBag, triggerCatchUp } from './bagCache';
import type { Outcome } from './receiveBag';
import type { ChangeRequest, WantedLine } from './sendChange';
import type { TrackedLine } from './trackedLines';

/**
 * The requests that may have changed the shopper's bag since the app last compared it, or still may. What they can't have done was
 * done by somebody else: on another device, at the checkout's own page, or at the shop. That stays. `repairBag` corrects only what this
 * app can have done by mistake.
 */

const getOpenRequests = perSession(() => new Set<ChangeRequest>());

/** Gives what open requests ask for of a line. */
export const findAsked = (line: TrackedLine): WantedLine[] =>
  [...getOpenRequests()].flatMap(({ lines }) => lines).filter(({ tracked }) => tracked === line);

/**
 * Whether a line can have got from one quantity to another without anybody else. For example:
 *
 *   it had   open requests        it can have   because the shop
 *   1        none                 1
 *   1        set it to 3          1 to 3        sets a line that is in the bag, and may have too few pieces for that
 *   0        add 1, and 1 again   0 to 2        adds to any other line
 */
export function canBeOwnChange(line: TrackedLine, had: number, has: number): boolean {
  const asked = findAsked(line);
  const setTo = asked.flatMap(({ inBag, quantity }) => (inBag ? quantity : []));
  const added = asked.flatMap(({ inBag, quantity }) => (inBag ? [] : quantity));
  const most = added.reduce((sum, pieces) => sum + pieces, Math.max(had, ...setTo));
  return has >= Math.min(had, ...setTo) && has <= most;
}

/** For so long, a request may still reach the shop after its connection has broken. */
const LANDING_MS = 10 * ONE_SECOND_IN_MS;

/** Counts a request as open until it can't reach the shop any more, and a bag that shows what it has changed was compared. */
export async function trackRequest(request: ChangeRequest, outcome: Promise<Outcome>): Promise<void> {
  const { bagBefore, operation, task } = request;
  // A request for a new bag can't change the one that the shopper has by then.
  if (!bagBefore) return;
  getOpenRequests().add(request);
  const { end, error } = await outcome;
  if (end === 'lost' && isNetworkError(error)) {
    await delay(LANDING_MS);
    // By then, the shopper may have another bag, or have signed out.
    if (!getOpenRequests().has(request)) return;
    invalidateBag();
    // An addition that lands after its next try is there twice, so the bag is read at once. Not for a repair: if that fails again and
    // again, it would never end.
    if (operation === 'addLines' && task.change.kind !== 'repair') triggerCatchUp();
  }
  // A bag is trusted only once it was compared.
  if (!getTrustedBag()) await awaitNextBag();
  getOpenRequests().delete(request);
}

/** Notes that the shopper has another bag, which no open request can change. */
export const forgetRequests = (): void => getOpenRequests().clear();
