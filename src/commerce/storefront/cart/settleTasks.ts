import type { CartWarning } from '@framework/commerce-datasource/cart/cartPayload';
import { ShopifyAPIError } from '@framework/commerce-datasource/records/ShopifyAPIError';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { isReadToPay } from './bagCache';
import { type BagLine, type BagRecord, readLines } from './bagLines';
import { isShortage } from './bagNotices';
import { ShopifyError } from './ShopifyError';
import type { Answer, ChangeRequest } from './sendChange';
import {
  completeTask,
  failTask,
  getPendingTasks,
  getTasksFor,
  leaveBatch,
  noteRefusal,
  type OtherTask,
  type Task,
  wantNone,
} from './tasks';
import {
  acceptQuantity,
  countPieces,
  findLine,
  forgetBaseline,
  forgetUnanswered,
  getSteps,
  getTrackedLines,
  getWanted,
  isOtherBag,
  leaveUnanswered,
  resetLines,
  reviewBaseline,
  type Step,
  type TrackedLine,
  trackLine,
} from './trackedLines';

/** Why lines have fewer pieces than the shop was asked for: it has no more. */
export type Shortages = ReadonlyMap<TrackedLine, ShopifyError>;

/**
 * Compares the tasks with each bag that comes: ends those whose outcome it shows, and sets from where the others count
 * (`trackedLines.ts`). Of several for a line, the oldest get what there is, and the newest lose. For example, with 1 shirt in the bag,
 * "Add to Bag" is pressed for 1 more, and then for 2 more. So the shop is asked for 4:
 *
 *   the bag then has                first task   second task
 *   4                               done         done
 *   3, and there are no more        done         done: it has brought one
 *   2, and there are no more        done         failed
 *   1, and the shop has refused 4   pending      failed. The next turn asks for 2
 *   1, for any other reason         pending      pending. The next turn asks for 4 again
 *   5, after a late request         pending      pending. The next turn asks for 4 again
 *
 * "+" and "−" set a quantity. With 5 shirts in the bag, and only 2 left, a "−" to 4 is done with 2, and a notice at the line tells it.
 */
export function settleTasks(cart: BagRecord | undefined, shortages: Shortages = new Map()): void {
  if (isOtherBag(cart)) moveToBag(cart);
  for (const line of getTrackedLines()) settleLine(cart, line, shortages.get(line));
  for (const task of getPendingTasks()) {
    if (task.line) continue;
    if (isFulfilled(cart, task)) completeTask(task);
    else if (task.refusal) failTask(task, task.refusal.error);
  }
}

/** Finds the tasks that are done once a line has so many pieces; `isShort` tells that there are no more. */
function findDone(steps: readonly Step[], has: number, isShort: boolean): readonly Step[] {
  const lastReached = steps.findLast(({ after }) => after === has);
  // If there are no more, a task is done that has brought any piece. "+" and "−" replace what older tasks want.
  const hasBrought = ({ before, task }: Step): boolean =>
    task.change.kind === 'add' ? has > before : has !== steps[0]?.before;
  const last = lastReached ?? (isShort ? steps.findLast(hasBrought) : undefined);
  // All older tasks are done with it, since its quantity counts on from theirs.
  return last ? steps.slice(0, steps.indexOf(last) + 1) : [];
}

function settleLine(cart: BagRecord | undefined, line: TrackedLine, shortage?: ShopifyError): void {
  const has = countPieces(cart, line);
  // In the example, the first task goes from 1 to 2, and the second one from 2 to 4.
  const steps = getSteps(cart, line);
  const done = findDone(steps, has, shortage !== undefined);
  for (const { task } of done) completeTask(task);
  for (const { after, task } of steps.slice(done.length)) {
    const { refusal } = task;
    const isRefused = refusal?.countInBag === has && refusal.wanted === steps.at(-1)?.after;
    if (shortage && after > has) failTask(task, shortage);
    else if (isRefused) failTask(task, refusal.error);
  }
  if (done.some(({ task }) => task.change.kind !== 'repair')) forgetUnanswered(line);
  // If there are no more, the shopper has what the bag has, also if it has lost some pieces.
  if (done.length || shortage) acceptQuantity(cart, line);
  else reviewBaseline(cart, line);
}

/**
 * Notes why the shop has refused a request. The next turn reads the bag. If the line is as before, `settleTasks` ends the newest
 * task: the shop may still give what the others want. If not, the refusal means nothing, since a browser may send a request twice, and
 * the shop then refuses the second one.
 */
export function handleRefusal({ lines, served, task }: ChangeRequest, error: ShopifyError): void {
  const [line, ...others] = lines;
  if (!line) noteRefusal(task, { error });
  // The shop takes all lines of a request, or nothing. Nobody knows which one is the reason, so each is asked for alone.
  else if (others.length) served.forEach(leaveBatch);
  else {
    const newest = getTasksFor(line.tracked).findLast((other) => served.includes(other));
    const countInBag = line.inBag?.quantity ?? 0;
    if (newest) noteRefusal(newest, { countInBag, error, wanted: line.quantity });
  }
}

/** The bag in the shop's answer, and what it says of it. */
type Given = { cart: BagRecord; headers?: Answer['headers']; warnings: readonly CartWarning[] };

/** Finds the lines that have fewer pieces than the shop was asked for. */
export function findShortages(
  { bagBefore, lines, task }: ChangeRequest,
  { cart, headers, warnings }: Given,
): Shortages {
  const shortages = new Map<TrackedLine, ShopifyError>();
  for (const { quantity, tracked } of lines) {
    const inBag = findLine(cart, tracked);
    // If the shopper has pressed again since the request was sent, the next one asks for another quantity.
    const isWantedStill = getWanted(bagBefore, tracked) === quantity;
    if (!isWantedStill || (inBag?.quantity ?? 0) >= quantity) continue;
    const isOfOther = ({ target }: CartWarning) =>
      readLines(cart).some(({ id }) => id === target && id !== inBag?.id);
    const reasons = warnings.filter((warning) => isShortage(warning) && !isOfOther(warning));
    shortages.set(tracked, new ShopifyError(reasons, task.message, headers));
  }
  return shortages;
}

/** After a line has sold out, only a new press asks for it again. A "+" that was sent counts as done: a notice tells the shopper. */
export function stopAskingFor(soldOut: BagLine): void {
  const line = trackLine(soldOut, soldOut.id);
  forgetBaseline(line);
  for (const task of getTasksFor(line)) if (task.isSent && task.change.kind === 'set') wantNone(task);
}

/** Ends a task without an answer. The shop may still make its change, or have made it. If it has refused it before, that is told. */
export function giveUp(task: Task): void {
  if (task.state !== 'pending') return;
  failTask(task, task.refusal?.error ?? new NoAnswer());
  if (task.line) leaveUnanswered(task.line, task.change);
}

/** Whether the shopper's bag has what a task wants that changes no quantity. */
function isFulfilled(cart: BagRecord | undefined, { change }: OtherTask): boolean {
  // Without a bag, there is nothing to read or to change.
  if (!cart) return true;
  if (change.kind === 'read') return change.buyer === undefined || isReadToPay(change.buyer);
  return change.isMade?.(cart) === true;
}

/** Additions go on in another bag. A quantity that was set for the former one doesn't hold there. */
function moveToBag(cart: BagRecord | undefined): void {
  resetLines(cart);
  for (const task of getPendingTasks()) {
    if (task.change.kind !== 'set') continue;
    if (task.change.quantity) failTask(task, new ShopifyAPIError(task.message));
    else completeTask(task);
  }
}
