import { ONE_SECOND_IN_MS } from '@/core/constants';
import { perSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { awaitNextBag, catchUpAfterFailure, getLastBag, getTrustedBag, invalidateBag } from './bagCache';
import { countPieces } from './bagLines';
import type { Outcome } from './receiveBag';
import type { ChangeRequest, WantedLine } from './sendChange';
import type { TrackedLine } from './trackedLines';

/**
 * Open requests may have changed the shopper's bag since the app last compared it, or still may. A change that they can't have made was
 * made by somebody else: on another device, at the checkout's own page, or at the shop. It stays. `repairBag` corrects only the mistakes
 * of this app, such as an addition that has come twice.
 */

const getOpen = perSession(() => new Set<WantedLine>());

/** How many pieces open additions have brought to a line already. Nobody knows which of them. */
const getBrought = perSession(() => new Map<TrackedLine, number>());
const countBrought = (line: TrackedLine): number => getBrought().get(line) ?? 0;

/** Gives what open requests ask for of a line. The answered ones come first, and then the others, from the newest to the oldest. */
export const findAsked = (line: TrackedLine): WantedLine[] =>
  [...getOpen()].filter(({ tracked }) => tracked === line).reverse();

/** How many pieces open additions may still bring to a line. */
export const countComing = (line: TrackedLine): number =>
  findAsked(line).reduce((sum, { inBag, quantity }) => (inBag ? sum : sum + quantity), -countBrought(line));

/**
 * Takes a change of a line for this app's own, if open requests can have made it; if not, somebody else has. What they have done once, they
 * can't do again.
 *
 * The shop sets a line to a quantity if that was in the bag when it was asked for. To any other it adds pieces, or as many of them as it
 * has:
 *
 *   it had   open requests                 this app can have brought it to
 *   1        none                          1
 *   1        set it to 2, set it to 4      1, 2 or 4
 *   0        add 1, and 1 once more        0 to 2
 *   0        add 1, and then set it to 3   0, 1, 3 or 4
 */
export function claimChange(line: TrackedLine, had: number, has: number): boolean {
  if (has === had) return true;
  const updates = findAsked(line).filter(({ inBag }) => inBag);
  const coming = countComing(line);
  // The additions may have come to a quantity that was set, or to the former one.
  const start = [...updates.map(({ quantity }) => quantity), had].find((quantity) => {
    const added = has - quantity;
    // A browser may send a request twice by itself.
    return added === 2 * coming || (added >= 0 && added <= coming);
  });
  if (start === undefined) return false;
  const update = updates.find(({ quantity }) => quantity === start);
  if (update) close(update);
  getBrought().set(line, countBrought(line) + Math.min(has - start, coming));
  return true;
}

/** Ends the time of a request. Of what additions have brought to the line, it accounts for its own pieces. */
function close(request: WantedLine): void {
  const { inBag, quantity, tracked } = request;
  const wasOpen = getOpen().delete(request);
  if (wasOpen && !inBag) getBrought().set(tracked, Math.max(0, countBrought(tracked) - quantity));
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
  // An answered request has landed for certain. So it comes first in explaining a change.
  if (end === 'answered') for (const line of lines) if (getOpen().delete(line)) getOpen().add(line);
  if (end === 'lost') {
    await delay(LANDING_MS);
    // A line that has the quantity to which it was to be set is as it should be. The others are gone from the list if a bag has shown the
    // change, or if the shopper has another bag, or has signed out.
    for (const line of lines) {
      if (line.inBag && countPieces(getLastBag(), line.tracked) === line.quantity) close(line);
    }
    if (!lines.some((line) => getOpen().has(line))) return;
    invalidateBag();
    // If the request has changed a line by then, that is corrected at once, before somebody else changes the line.
    catchUpAfterFailure(task);
  }
  // A bag is trusted only once it was compared.
  if (!getTrustedBag()) await awaitNextBag();
  lines.forEach(close);
}

/** Notes that the shopper has another bag, which no open request can change. */
export function forgetRequests(): void {
  getOpen().clear();
  getBrought().clear();
}
