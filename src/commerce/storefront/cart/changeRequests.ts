import type { CartWarning } from '@framework/commerce-datasource/cart/cartPayload';
import { isNetworkError } from '@/core/changes/isOutcomeUnknown';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { delay } from '@/core/utilities/timing';
import { invalidateAndCatchUp } from './bagCache';
import type { BagLine, BagRecord } from './bagLines';
import { isShortage } from './bagNotices';
import { ShopifyError } from './ShopifyError';
import type { Answer } from './sendChange';
import { completeTask, failTask, getPendingTasks, type Task } from './tasks';
import { acceptNextBag, countPieces, findLine, getWanted, type TrackedLine } from './trackedLines';

/** What the shop is asked for, and what its answer means for the tasks that have asked. */

/** A line that is to have a quantity. */
export type WantedLine = { inBag?: BagLine; quantity: number; line: TrackedLine };

/** A change to be sent to the shop. */
export type ChangeRequest = {
  operation?: ReturnType<typeof getOperation>;
  /** The bag without the change; nothing if a new one is to be made. */
  before: BagRecord | undefined;
  /** The task that has its turn. */
  task: Task;
  /** All tasks that the request serves. */
  served: readonly Task[];
  lines: readonly WantedLine[];
};

/** More of a product that is in the bag is no addition for the shop, but another quantity of its line. */
function getOperation({ inBag, quantity }: WantedLine): 'addLines' | 'updateLines' | 'removeLines' {
  if (!inBag) return 'addLines';
  return quantity > 0 ? 'updateLines' : 'removeLines';
}

/**
 * Makes the request for what a bag lacks for a task. It also serves the other tasks for its line, and lines that were pressed at the
 * same moment, such as several to be removed.
 */
export function createRequest(task: Task, before: BagRecord | undefined): ChangeRequest {
  const pending = getPendingTasks();
  const isTogether = ({ goesAlone, pressedAt }: Task) =>
    pressedAt === task.pressedAt && !goesAlone && !task.goesAlone;
  const together = pending.filter((other) => other === task || isTogether(other));
  const wanted = [...new Set(together.flatMap(({ line }) => line ?? []))].map((line) => ({
    inBag: findLine(before, line),
    quantity: getWanted(before, line),
    line,
  }));
  const own = wanted.find(({ line }) => line === task.line);
  const operation = own && getOperation(own);
  const lines = wanted.filter((line) => getOperation(line) === operation);
  const served = pending.filter((other) => other === task || lines.some(({ line }) => line === other.line));
  return { before, lines, operation, task, served };
}

/** For so long, a request may still reach the shop after its connection has broken. */
const LANDING_MS = 10 * ONE_SECOND_IN_MS;

/**
 * Counts a request as open until it has ended. If it is the second try of an addition, the first one may still come, too: it counts
 * as open for that time, and the bag is then read.
 */
export function trackRequest(
  { before, lines, operation, served }: ChangeRequest,
  answer: Promise<unknown>,
): void {
  const mayComeTwice =
    before && operation === 'addLines' && served.some(({ lostChanges }) => lostChanges.some(isNetworkError));
  for (const task of served) task.isSent = true;
  const count = (change: number) => {
    for (const { line } of lines) line.openRequests += change;
  };
  count(1);
  void Promise.allSettled([answer]).then(async () => {
    if (mayComeTwice) await delay(LANDING_MS);
    count(-1);
    if (mayComeTwice) invalidateAndCatchUp();
  });
}

/**
 * Notes why the shop has refused a request; `compareWithBag` then fails the task, once the bag was read. The shop takes all lines of
 * a request, or nothing: of several, nobody knows which one is the reason, and each is asked for alone.
 */
export function noteRefusal({ lines, task, served }: ChangeRequest, error: ShopifyError): void {
  const [asked, ...others] = lines;
  if (others.length) for (const other of served) other.goesAlone = true;
  else {
    // Of three quick presses on "+", the shop may allow two.
    const refused = asked?.line.tasks.findLast((other) => served.includes(other)) ?? task;
    refused.refusal = { error, had: asked?.inBag?.quantity ?? 0, wanted: asked?.quantity ?? 0 };
  }
}

/** The bag in the shop's answer, with its reasons if that isn't what was asked for. */
type Given = { cart: BagRecord; headers?: Answer['headers']; warnings: readonly CartWarning[] };

/**
 * Checks whether the shop has given less than it was asked for. With 1 shirt in the bag, after "Add to Bag" for 2 more:
 *
 *   the bag then has   2    The task is done with one of them.
 *                      1    It has brought nothing, and fails.
 *                      0    It fails, and the line isn't put back.
 *
 * Of several tasks for a line, the newest fails if it has brought nothing. The next turn asks for what the others still lack.
 */
export function checkForShortage(
  { before, lines, task }: ChangeRequest,
  { cart, headers, warnings }: Given,
): void {
  for (const { quantity, line } of lines) {
    const has = countPieces(cart, line);
    const newest = line.tasks.at(-1);
    // If the shopper has pressed again since the request was sent, the next one has the new quantity.
    if (has === quantity || getWanted(before, line) !== quantity || !newest) continue;
    // An addition counts beside the older tasks, and a quantity that was set replaces them.
    const isAddition = newest.change.kind === 'add';
    const without = getWanted(before, { ...line, tasks: isAddition ? line.tasks.slice(0, -1) : [] });
    // If "+" has cost pieces, a notice at the line tells it.
    const isInVain = isAddition ? has <= without : has === without;
    const hasOthers = line.tasks.length > 1;
    if (isInVain) failTask(newest, new ShopifyError(warnings.filter(isShortage), task.message, headers));
    if (has > quantity || (isInVain && hasOthers)) continue;
    // There are no more: the shopper gets what the bag has.
    for (const other of line.tasks) completeTask(other);
    acceptNextBag(line);
  }
}
