import { ONE_SECOND_IN_MS } from '@/core/constants';
import { perSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { awaitNextBag, getTrustedBag, invalidateBag, triggerCatchUp } from './bagCache';
import type { Outcome } from './receiveBag';
import type { ChangeRequest, WantedLine } from './sendChange';
import type { Task } from './tasks';
import type { TrackedLine } from './trackedLines';

/**
 * What open requests ask for: they may have changed the shopper's bag since the app last compared it, or still may. What they can't have
 * done was done by somebody else: on another device, at the checkout's own page, or at the shop. That stays. `repairBag` corrects only
 * what this app has done by mistake.
 */

const getOpen = perSession(() => new Set<WantedLine>());

/** Gives what open requests ask for of a line: of those that were answered first, and then the newest. */
export const findAsked = (line: TrackedLine): WantedLine[] =>
  [...getOpen()].filter(({ tracked }) => tracked === line).reverse();

/**
 * Whether this app can have brought a line from one quantity to another. The requests that have done so can't change it again, and so are
 * no longer open. The shop sets a line that is in the bag to a quantity. To any other line it adds pieces, or as many of them as it has:
 *
 *   it had   open requests                 the app can have brought it to
 *   1        none                          1
 *   1        set it to 2, set it to 4      1, 2 or 4
 *   0        add 1, and 1 once more        0 to 2
 *   0        add 1, and then set it to 3   0, 1, 3 or 4
 */
export function isOwnChange(line: TrackedLine, had: number, has: number): boolean {
  if (has === had) return true;
  const asked = findAsked(line);
  // The additions may have come to a quantity that was set, or to the former one.
  for (const update of [...asked.filter(({ inBag }) => inBag), undefined]) {
    let left = has - (update?.quantity ?? had);
    if (left < 0) continue;
    const landed = update ? [update] : [];
    for (const addition of asked) {
      if (addition.inBag || left <= 0) continue;
      landed.push(addition);
      left -= addition.quantity;
    }
    if (left > 0) continue;
    for (const request of landed) getOpen().delete(request);
    return true;
  }
  return false;
}

/** For so long, a request may still reach the shop after its answer was lost. */
const LANDING_MS = 10 * ONE_SECOND_IN_MS;

/** Counts a request as open until it can't reach the shop any more, and a bag that shows what it has changed was compared. */
export async function trackRequest(
  { bagBefore, lines, task }: ChangeRequest,
  outcome: Promise<Outcome>,
): Promise<void> {
  // A request for a new bag can't change the one that the shopper has by then.
  if (!bagBefore) return;
  for (const line of lines) getOpen().add(line);
  const { end } = await outcome;
  const stillOpen = lines.filter((line) => getOpen().has(line));
  if (end === 'answered') {
    // Unlike the others, it has landed for certain. So it explains the next change before they do.
    for (const line of stillOpen) {
      getOpen().delete(line);
      getOpen().add(line);
    }
  }
  if (end === 'lost') {
    await delay(LANDING_MS);
    // A bag has shown its change, or the shopper has another bag, or has signed out.
    if (!lines.some((line) => getOpen().has(line))) return;
    invalidateBag();
    // What it has changed is corrected at once, before somebody else changes the line.
    catchUpAfterFailure(task);
  }
  // A bag is trusted only once it was compared.
  if (!getTrustedBag()) await awaitNextBag();
  for (const line of lines) getOpen().delete(line);
}

/** Has the bag on show brought up to date. Not after a repair: if that fails again and again, it would never end. */
export function catchUpAfterFailure({ change }: Task): void {
  if (change.kind !== 'repair') triggerCatchUp();
}

/** Notes that the shopper has another bag, which no open request can change. */
export const forgetRequests = (): void => getOpen().clear();
