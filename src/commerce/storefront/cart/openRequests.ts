import { isNetworkError } from '@/core/changes/isOutcomeUnknown';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { perSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { awaitNextBag, getTrustedBag, invalidateBag, triggerCatchUp } from './bagCache';
import type { Outcome } from './receiveBag';
import type { ChangeRequest, WantedLine } from './sendChange';
import type { TrackedLine } from './trackedLines';

/**
 * The requests that may have changed the shopper's bag since it was seen last, or still may. What they can't have done was done by
 * somebody else: on another device, at the checkout or by an editor. That stays, while `repairBag` corrects what this app has done by
 * mistake.
 */

const getOpenRequests = perSession(() => new Set<ChangeRequest>());

/** Gives what open requests ask for of a line. */
export const findAsked = (line: TrackedLine): WantedLine[] =>
  [...getOpenRequests()].flatMap(({ lines }) => lines).filter(({ tracked }) => tracked === line);

/**
 * Whether open requests can have brought a line from one quantity to another, in any order. For example, with 1 shirt in the bag:
 *
 *   open requests         the bag may then have   since the shop
 *   set to 3              1 to 3 shirts           sets a line that is in the bag, and may have too few pieces
 *   add 1 hat, sent twice   0 to 2 hats             adds to any other line
 */
export function isOwnChange(line: TrackedLine, had: number, has: number): boolean {
  const asked = findAsked(line);
  const set = asked.flatMap(({ inBag, quantity }) => (inBag ? quantity : []));
  const added = asked.flatMap(({ inBag, quantity }) => (inBag ? [] : quantity));
  const most = added.reduce((sum, pieces) => sum + pieces, Math.max(had, ...set));
  return has >= Math.min(had, ...set) && has <= most;
}

/** For so long, a request may still reach the shop after its connection has broken. */
const LANDING_MS = 10 * ONE_SECOND_IN_MS;

/** Counts a request as open until it can't reach the shop any more, and a bag shows what it has changed. */
export async function keepOpen(request: ChangeRequest, outcome: Promise<Outcome>): Promise<void> {
  const { bagBefore, operation, task } = request;
  // A request for a new bag can't change the one that the shopper has by then.
  if (!bagBefore) return;
  const requests = getOpenRequests();
  requests.add(request);
  const { end, error } = await outcome;
  if (end === 'lost' && isNetworkError(error)) {
    await delay(LANDING_MS);
    invalidateBag();
    // An addition that has landed after the next try is there twice, so the bag is read at once. But a repair would be tried on and on.
    if (operation === 'addLines' && task.change.kind !== 'repair') triggerCatchUp();
  }
  if (!getTrustedBag()) await awaitNextBag();
  requests.delete(request);
}

/** Notes that the shopper has another bag, which no open request can change. */
export const forgetRequests = (): void => getOpenRequests().clear();
