import { perSession } from '@/core/session/session';
import { getLastLines, invalidateAndCatchUp } from './bagCache';
import { type BagLine, type BagRecord, type Goods, getGoodsKey, readLines } from './bagLines';
import { getTasksFor, type LineChange, type LineTask } from './tasks';

/**
 * The lines that the shopper has changed, and how many pieces they want of each: the baseline, and what the pending tasks make of it.
 * For example, they press for 2 shirts:
 *
 *   what happens                             tasks   openRequests   baseline   the shopper wants (`getWanted`)
 *   nothing yet                              none    0              none       whatever the bag has
 *   it is pressed (`addTask`)                add 2   0              none       2 more than the bag has
 *   it is sent, but the answer is late       add 2   1              0          2
 *   so it is sent once more                  add 2   2              0          2
 *   a bag has 2 (`settleTasks`)              none    1              2          2, though the late request may add 2 more
 *   then a bag has 4                         none    0              2          2, so `repairBag` takes out 2
 *   and then a bag has 2                     none    0              none       whatever the next bag has
 *
 *   or there is no answer (`giveUp`)         none    2              0 to 2     what the bag has, but at most 2
 */

type Range = { least: number; most: number };

type LineState = {
  readonly key: string;
  /** The contents of the line, which may not be in the bag yet, or not any more. */
  goods: Goods;
  /**
   * How many pieces the line should have, apart from the pending tasks, which count from here. If a bag has another quantity, that is
   * corrected (`repairBag`). Once no task is pending, and no request is open, the baseline goes: then the line should have as many as
   * the bag has. After "There is no answer", several quantities are right.
   *
   * The baseline is set when a bag is compared (`acceptQuantity`, `reviewBaseline`), when there is no answer (`leaveUnanswered`), and
   * when the checkout opens (`noteCheckoutBag`).
   */
  baseline?: Range;
  /** How many requests for the line may still reach the shop. */
  openRequests: number;
  /** The last addition, if it got no answer (`makeAddition`). */
  unanswered?: { countBefore: number; repeatKey: string };
};

/** A line as other files see it. They change it only through the functions here, which may take it as `LineState`. */
export type TrackedLine = Readonly<LineState>;

const getState = perSession(() => ({
  /** The bag to which the lines belong. */
  bagId: undefined as string | undefined,
  lines: new Map<string, LineState>(),
}));

const getLines = (): LineState[] => [...getState().lines.values()];

export const getTrackedLines = (): readonly TrackedLine[] => getLines();

/** Gives what is known of a line, and tracks it from now on. */
export function trackLine({ attributes, merchandiseId }: Goods, lineId?: string): TrackedLine {
  const { lines } = getState();
  const goods = { attributes, merchandiseId };
  const goodsKey = getGoodsKey(goods);
  const inBag = getLastLines().filter((line) => getGoodsKey(line) === goodsKey);
  // Two lines of an older bag may differ in nothing but their proofs: their ids are their keys.
  const id = lineId ?? inBag[0]?.id ?? '';
  const key = inBag.length > 1 || lines.has(id) ? id : goodsKey;
  const line = lines.get(key) ?? { goods, key, openRequests: 0 };
  // An open request may still bring the goods with their former proof.
  if (!line.openRequests) line.goods = goods;
  lines.set(key, line);
  return line;
}

export const findLine = (cart: BagRecord | undefined, { key }: TrackedLine): BagLine | undefined =>
  readLines(cart).find((line) => line.id === key || getGoodsKey(line) === key);

export const countPieces = (cart: BagRecord | undefined, line: TrackedLine): number =>
  findLine(cart, line)?.quantity ?? 0;

function applyChange(quantity: number, change: LineChange): number {
  if (change.kind === 'repair') return quantity;
  if (change.kind === 'set') return change.quantity;
  const { atMost = Infinity, pieces } = change;
  return Math.max(quantity, Math.min(quantity + pieces, atMost));
}

const exactly = (pieces: number): Range => ({ least: pieces, most: pieces });

/** How many pieces a line has in a bag without its pending tasks: the baseline, or what is nearest to the bag's quantity there. */
function countWithoutTasks(cart: BagRecord | undefined, line: TrackedLine): number {
  const pieces = countPieces(cart, line);
  const { least, most } = line.baseline ?? exactly(pieces);
  return Math.min(Math.max(pieces, least), most);
}

/** A step is what one pending task makes of its line: the quantities `before` and `after` the task. */
export type Step = { task: LineTask; before: number; after: number };

/** Gives the steps by which the pending tasks bring a line to the quantity that the shopper wants, the oldest first. */
export function getSteps(cart: BagRecord | undefined, line: TrackedLine): Step[] {
  let quantity = countWithoutTasks(cart, line);
  return getTasksFor(line).map((task) => {
    const before = quantity;
    quantity = applyChange(before, task.change);
    return { after: quantity, before, task };
  });
}

/** How many pieces of a line the shopper wants in a bag. */
export const getWanted = (cart: BagRecord | undefined, line: TrackedLine): number =>
  getSteps(cart, line).at(-1)?.after ?? countWithoutTasks(cart, line);

/** Has a line count from whatever the next bag has. */
export function forgetBaseline(line: LineState): void {
  line.baseline = undefined;
}

/** Accepts what a bag has of a line, after that has ended some of its tasks: the others count from there. */
export function acceptQuantity(cart: BagRecord | undefined, line: LineState): void {
  const mayChange = line.openRequests > 0 || getTasksFor(line).length > 0;
  line.baseline = mayChange ? exactly(countPieces(cart, line)) : undefined;
}

/** Compares a line with a bag that has ended none of its tasks: they go on counting from the same baseline. */
export function reviewBaseline(cart: BagRecord | undefined, line: LineState): void {
  if (getTasksFor(line).length) line.baseline = exactly(countWithoutTasks(cart, line));
  // A late request may still change the line, which is to stay as it is.
  else if (line.openRequests) line.baseline ??= exactly(countPieces(cart, line));
  // Only another device can change it now. But a line that is wrong keeps its baseline until it is repaired.
  else if (!isWrong(cart, line)) forgetBaseline(line);
}

const isWrong = (cart: BagRecord | undefined, line: TrackedLine): boolean =>
  countPieces(cart, line) !== countWithoutTasks(cart, line);

/** Gives the lines of a bag that late requests have changed, also those that are being repaired. */
export const findWrongLines = (cart: BagRecord | undefined): TrackedLine[] =>
  getLines().filter(
    (line) => getTasksFor(line).every(({ change }) => change.kind === 'repair') && isWrong(cart, line),
  );

/** Counts a request as open for a line until it can't reach the shop any more. */
export function noteRequest(line: LineState, end: Promise<unknown>): void {
  line.openRequests += 1;
  void end.then(() => {
    line.openRequests -= 1;
  });
}

/**
 * Notes that a task has ended without an answer: the shop may still make its change, or a part of it. With 1 shirt in the bag, and 2
 * more that have got no answer, 1 to 3 are right. If another task for the line goes on, it counts from 1: the 2 aren't added with its
 * own.
 */
export function leaveUnanswered(line: LineState, change: LineChange): void {
  // Without a baseline, the shop was never asked.
  if (!line.baseline || change.kind === 'repair') return;
  const before = line.baseline.least;
  const after = applyChange(before, change);
  const least = Math.min(before, after);
  if (getTasksFor(line).length) {
    line.baseline = exactly(least);
    return;
  }
  line.baseline = { least, most: Math.max(before, after) };
  if (change.kind === 'add') {
    const { atMost = after, pieces, repeatKey } = change;
    line.unanswered = { countBefore: atMost - pieces, repeatKey };
  }
}

/**
 * Makes the change of an addition. The same one again after "There is no answer" means the same pieces. For example, with 1 shirt in
 * the bag:
 *
 *   2 more are added, without an answer   They may come or not. `unanswered` notes that there was 1 before (`countBefore`).
 *   2 more are added again                The shopper wants 3, whether the first two have come or not (`atMost`).
 *
 * The `repeatKey` tells whether it is the same one. This holds until anything else is pressed for the line.
 */
export function makeAddition(line: TrackedLine, pieces: number, repeatKey: string): LineChange {
  const { unanswered } = line;
  const isRepeated = unanswered?.repeatKey === repeatKey && !getTasksFor(line).length;
  return { atMost: isRepeated ? unanswered.countBefore + pieces : undefined, kind: 'add', pieces, repeatKey };
}

/** Notes that something was pressed for a line, and is done: the next addition means other pieces. */
export function forgetUnanswered(line: LineState): void {
  line.unanswered = undefined;
}

/** Whether the lines belong to another bag, or to none. */
export const isOtherBag = (cart: BagRecord | undefined): boolean => getState().bagId !== cart?.id;

/** Has the lines belong to another bag, of which nothing is known yet. */
export function resetLines(cart: BagRecord | undefined): void {
  getState().bagId = cart?.id;
  for (const line of getLines()) {
    forgetBaseline(line);
    forgetUnanswered(line);
  }
}

/** Has the lines belong to a bag that was made for them; not if they have another one by now. */
export function bindToNewBag({ id }: BagRecord): boolean {
  const state = getState();
  if (state.bagId) return false;
  state.bagId = id;
  return true;
}

/**
 * Follows a change in another tab, which names the variants that it has changed. Their lines count from the next bag. Only what
 * this tab has asked for itself, and not got yet, still counts from before.
 */
export function followOtherTab(variantIds: readonly string[]): void {
  for (const line of getLines()) {
    const isOwn = getTasksFor(line).some(({ change, isSent }) => isSent && change.kind !== 'repair');
    if (!isOwn && variantIds.includes(line.goods.merchandiseId)) forgetBaseline(line);
  }
  invalidateAndCatchUp();
}

/** Notes that the shopper sees this bag as the checkout opens. What lands later is taken out again. */
export function noteCheckoutBag(cart: BagRecord): void {
  for (const line of getLines()) {
    if (line.baseline && !getTasksFor(line).length) line.baseline = exactly(countPieces(cart, line));
  }
}
