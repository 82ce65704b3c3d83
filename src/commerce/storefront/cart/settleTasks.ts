import type { CartWarning } from '@framework/commerce-datasource/cart/cartPayload';
import { ShopifyAPIError } from '@framework/commerce-datasource/records/ShopifyAPIError';
import { isReadToPay } from './bagCache';
import type { BagRecord } from './bagLines';
import { isShortage } from './bagNotices';
import { ShopifyError } from './ShopifyError';
import type { Answer, ChangeRequest, WantedLine } from './sendChange';
import { completeTask, failTask, getPendingTasks, type OnBag, type Task } from './tasks';
import {
  countPieces,
  expectAnything,
  getSteps,
  getTrackedLines,
  isOtherBag,
  resetLines,
  type TrackedLine,
  updateExpected,
} from './trackedLines';

/**
 * Compares the tasks with each bag that comes, and ends those whose outcome it shows. Of several for a line, the oldest get what
 * there is, and the newest loses. For example, with 1 shirt in the bag, "Add to Bag" is pressed for 1 more, and then for 2 more. So
 * the shop is asked for 4:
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
  // Only now is it known which tasks still count from this bag.
  updateExpected(cart);
}

function settleLine(cart: BagRecord | undefined, line: TrackedLine): void {
  const has = countPieces(cart, line);
  // In the example, the steps are 1, 2 and 4. A bag with 2 has the first task.
  const steps = getSteps(cart, line);
  const made = Math.max(steps.lastIndexOf(has), 0);
  for (const task of line.tasks.slice(0, made)) completeTask(task);
  const newest = line.tasks.at(-1);
  // If the line has changed since the refusal, that means nothing: a browser may send a request twice, and the shop then refuses the
  // second one.
  if (newest?.refusal?.given !== has) return;
  const [before = 0, wanted = 0] = steps.slice(-2);
  if (before < has && has < wanted) for (const task of line.tasks) completeTask(task);
  else failTask(newest, newest.refusal.error);
  // There are no more: the shopper has what the bag has.
  if (!line.tasks.length) expectAnything(line);
}

/** Notes that the shop gives a line no more pieces. Of the tasks that were asked for, the newest loses. */
function refuseNewest({ served }: ChangeRequest, { tracked }: WantedLine, refusal: Task['refusal']): void {
  const newest = tracked.tasks.findLast((task) => served.includes(task));
  if (newest) newest.refusal = refusal;
}

/** Notes that the shop has refused a request, and why. The next turn reads the bag, and `settleTasks` then ends the task. */
export function noteRefusal(request: ChangeRequest, error: ShopifyError): void {
  const { lines, served, task } = request;
  const [line, ...others] = lines;
  if (!line) failTask(task, error);
  // The shop takes all lines of a request, or nothing. Nobody knows which one is the reason, so each is asked for alone.
  else if (others.length) for (const other of served) other.batch = undefined;
  else refuseNewest(request, line, { error, given: line.inBag?.quantity ?? 0 });
}

/** Notes which lines have fewer pieces than the shop was asked for, though it has refused nothing. `settleTasks` comes next. */
export function noteShortLines(
  request: ChangeRequest,
  {
    cart,
    headers,
    warnings,
  }: { cart: BagRecord; headers?: Answer['headers']; warnings: readonly CartWarning[] },
): void {
  for (const line of request.lines) {
    const given = countPieces(cart, line.tracked);
    if (given >= line.quantity) continue;
    const error = new ShopifyError(warnings.filter(isShortage), request.task.message, headers);
    refuseNewest(request, line, { error, given });
  }
}

/** Whether the shopper's bag has what a task wants that changes no quantity. */
function isFulfilled(cart: BagRecord | undefined, { change }: OnBag): boolean {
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
