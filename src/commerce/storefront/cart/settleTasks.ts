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
  countPieces,
  findLine,
  forgetBaseline,
  getSteps,
  getTrackedLines,
  isOtherBag,
  leaveUnanswered,
  resetLines,
  type TrackedLine,
  trackLine,
  updateBaseline,
} from './trackedLines';

/**
 * Compares the tasks with each bag that comes: ends those whose outcome it shows, and sets from where the others count
 * (`updateBaseline`). Of several for a line, the oldest get what there is, and the newest lose. For example, with 1 shirt in the bag,
 * "Add to Bag" is pressed for 1 more, and then for 2 more. So the shop is asked for 4:
 *
 *   the bag then has                first task   second task
 *   4                               done         done
 *   3, and there are no more        done         done: it has brought one
 *   2, and there are no more        done         failed
 *   1, and the shop has refused 4   pending      failed. The next turn asks for 2
 *   1, for any other reason         pending      pending. The next turn asks for 4 again
 */
export function settleTasks(cart: BagRecord | undefined): void {
  if (isOtherBag(cart)) moveToBag(cart);
  for (const line of getTrackedLines()) settleLine(cart, line);
  for (const task of getPendingTasks()) if (!task.line && isFulfilled(cart, task)) completeTask(task);
}

function settleLine(cart: BagRecord | undefined, line: TrackedLine): void {
  const has = countPieces(cart, line);
  const tasks = getTasksFor(line);
  // In the example, the steps are 1, 2 and 4. With 2 in the bag, the first task is made.
  const steps = getSteps(cart, line);
  const made = Math.max(steps.lastIndexOf(has), 0);
  for (const task of tasks.slice(0, made)) completeTask(task);
  // The newest come first here: if the shop gives no more, they lose.
  for (const task of tasks.slice(made).reverse()) {
    const { refusal } = task;
    // If the line has changed since, the refusal means nothing: a browser may send a request twice, and the shop then refuses the
    // second one.
    if (!refusal || refusal.countInBag !== has) break;
    const without = steps[tasks.indexOf(task)] ?? 0;
    if (has > without) completeTask(task);
    else failTask(task, refusal.error);
  }
  updateBaseline(cart, line, getTasksFor(line).length < tasks.length);
}

/**
 * Notes why the shop has refused a request. The next turn reads the bag, and `settleTasks` ends the newest task. The shop may still
 * give what the others want.
 */
export function handleRefusal({ lines, served, task }: ChangeRequest, error: ShopifyError): void {
  const [line, ...others] = lines;
  if (!line) failTask(task, error);
  // The shop takes all lines of a request, or nothing. Nobody knows which one is the reason, so each is asked for alone.
  else if (others.length) served.forEach(leaveBatch);
  else {
    const newest = getTasksFor(line.tracked).findLast((other) => served.includes(other));
    if (newest) noteRefusal(newest, { countInBag: line.inBag?.quantity ?? 0, error });
  }
}

/** The bag in the shop's answer, and what it says of it. */
type Given = { cart: BagRecord; headers?: Answer['headers']; warnings: readonly CartWarning[] };

/** Notes which lines have fewer pieces than the shop was asked for. It has no more, so `settleTasks` ends all their tasks. */
export function handleShortLines({ lines, served }: ChangeRequest, { cart, headers, warnings }: Given): void {
  const bagLines = readLines(cart);
  for (const { quantity, tracked } of lines) {
    const line = findLine(cart, tracked);
    const countInBag = line?.quantity ?? 0;
    if (countInBag >= quantity) continue;
    const isOfOther = ({ target }: CartWarning) =>
      bagLines.some(({ id }) => id === target && id !== line?.id);
    const reasons = warnings.filter((warning) => isShortage(warning) && !isOfOther(warning));
    for (const task of served) {
      if (task.line !== tracked) continue;
      noteRefusal(task, { countInBag, error: new ShopifyError(reasons, task.message, headers) });
    }
  }
}

/** After a line has sold out, only a new press asks for it again. A "+" that was sent counts as done: a notice tells the shopper. */
export function stopAskingFor(soldOut: BagLine): void {
  const line = trackLine(soldOut, soldOut.id);
  forgetBaseline(line);
  for (const task of getTasksFor(line)) if (task.isSent && task.change.kind === 'set') wantNone(task);
}

/** Ends a task without an answer. The shop may still make its change, or have made it. */
export function giveUp(task: Task): void {
  if (task.state !== 'pending') return;
  failTask(task, new NoAnswer());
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
