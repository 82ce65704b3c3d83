import { noteUnanswered } from './additions';
import { invalidateAndCatchUp } from './bagCache';
import { type BagRecord, countPieces } from './bagLines';
import { getTasksFor, type LineChange, type LineTask } from './tasks';
import { getTrackedLines, type TrackedLine } from './trackedLines';

/**
 * How many pieces of each line the shopper wants: its baseline, as its pending tasks change it. For example, somebody presses for
 * 2 shirts:
 *
 *   what happens                              pending   may still come   baseline   the shopper wants
 *   it is pressed                             add 2     0                0          2
 *   the answer is late                        add 2     2                0          2
 *   it is sent once more                      add 2     4                0          2
 *   a bag has 2                               none      2                2          2
 *   a bag has 4: the other request has come   none      0                2          2, so 2 are taken out (`repairBag`)
 *   a bag has 2                               none      0                2          2
 *   a bag has 3                               none      0                3          3, since somebody else has added 1
 *
 * `openRequests.ts` tells how many pieces may still come, and `settleTasks.ts` sets the baselines as it compares a bag.
 */

/** How many pieces a line should have without its pending tasks. After "There is no answer", several quantities are right. */
type Baseline = { least: number; most: number };

/** A line without a baseline should have as many pieces as the next bag has. */
const baselines = new WeakMap<TrackedLine, Baseline>();

const exactly = (pieces: number): Baseline => ({ least: pieces, most: pieces });

export const hasBaseline = (line: TrackedLine): boolean => baselines.has(line);

/** Has the pending tasks of a line count from a quantity. */
export function setBaseline(line: TrackedLine, pieces: number): void {
  baselines.set(line, exactly(pieces));
}

export function forgetBaseline(line: TrackedLine): void {
  baselines.delete(line);
}

/** How many pieces a line should have without its pending tasks. Of several right quantities, that is the nearest to what it has. */
export function countWithoutTasks(line: TrackedLine, has: number): number {
  const { least, most } = baselines.get(line) ?? exactly(has);
  return Math.min(Math.max(has, least), most);
}

function applyChange(quantity: number, change: LineChange): number {
  if (change.kind === 'repair') return quantity;
  if (change.kind === 'set') return change.quantity;
  const { atMost = Infinity, pieces } = change;
  return Math.max(quantity, Math.min(quantity + pieces, atMost));
}

/** A step is what one pending task makes of its line: the quantities `before` and `after` the task. */
export type Step = { task: LineTask; before: number; after: number };

/** Gives the steps by which the pending tasks bring a line to the quantity that the shopper wants, the oldest first. */
export function getSteps(line: TrackedLine, has: number): Step[] {
  let quantity = countWithoutTasks(line, has);
  return getTasksFor(line).map((task) => {
    const before = quantity;
    quantity = applyChange(before, task.change);
    return { after: quantity, before, task };
  });
}

/** How many pieces of a line the shopper wants in a bag. */
export function getWanted(cart: BagRecord | undefined, line: TrackedLine): number {
  const has = countPieces(cart, line);
  return getSteps(line, has).at(-1)?.after ?? countWithoutTasks(line, has);
}

/** Gives the lines of a bag that are to be corrected, also if that is under way. */
export const findWrongLines = (cart: BagRecord | undefined): TrackedLine[] =>
  getTrackedLines().filter(
    (line) =>
      getTasksFor(line).every(({ change }) => change.kind === 'repair') &&
      getWanted(cart, line) !== countPieces(cart, line),
  );

/**
 * Notes that a task was sent, and has ended without an answer. The shop may still make its change, or a part of it: with 1 shirt in the
 * bag, and 2 more that have got no answer, 1 to 3 are right. If another task for the line goes on, it counts from 1: the 2 aren't added
 * with its own.
 */
export function leaveOpen({ change, line }: LineTask): void {
  const baseline = baselines.get(line);
  // Without a baseline, the line is in another bag by now.
  if (!baseline || change.kind === 'repair') return;
  const before = baseline.least;
  const after = applyChange(before, change);
  const least = Math.min(before, after);
  const isLast = !getTasksFor(line).length;
  baselines.set(line, { least, most: isLast ? Math.max(before, after) : least });
  if (isLast && change.kind === 'add') noteUnanswered(line, change, after);
}

/** Notes that the shopper sees this bag as the checkout opens. What lands later is taken out again. */
export function noteCheckoutBag(cart: BagRecord): void {
  for (const line of getTrackedLines())
    if (hasBaseline(line) && !getTasksFor(line).length) setBaseline(line, countPieces(cart, line));
}

/**
 * Follows a change in another tab, which names the variants that it has changed. Their lines count from the next bag. Only what
 * this tab has asked for itself, and not got yet, still counts from before.
 */
export function followOtherTab(variantIds: readonly string[]): void {
  for (const line of getTrackedLines()) {
    const isOwn = getTasksFor(line).some(({ change, isSent }) => isSent && change.kind !== 'repair');
    if (!isOwn && variantIds.includes(line.goods.merchandiseId)) forgetBaseline(line);
  }
  invalidateAndCatchUp();
}
