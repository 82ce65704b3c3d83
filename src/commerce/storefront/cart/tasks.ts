import { ShopifyAPIError } from '@framework/commerce-datasource/records/ShopifyAPIError';
import { createBackoff } from '@/core/changes/createBackoff';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { perSession } from '@/core/session/session';
import { isReadToPay } from './bagCache';
import type { BagRecord } from './bagLines';
import type { ShopifyError } from './ShopifyError';
import type { Answer } from './sendChange';
import {
  addToLine,
  countPieces,
  expectAnything,
  findMadeTasks,
  getTrackedLines,
  getWanted,
  isOtherBag,
  leaveUnanswered,
  resetLines,
  type TrackedLine,
  updateExpected,
} from './trackedLines';

/**
 * The tasks that wait for the shop: what the shopper has pressed, readings of the bag, and repairs of its lines. Nothing here
 * sends a request, or waits: `reconcileBag.ts` does.
 *
 * With 1 shirt in the bag, somebody adds 2 more:
 *
 *   what happens                         function            the task   they want (`trackedLines.ts`)
 *   it is pressed                        addTask             pending    3, so the bag lacks 2
 *   a bag has 3                          settleTasks         done       3
 *   the shop has only 1 more             settleShortages     done       2
 *   the shop refuses, and a bag has 1    settleTasks         failed     1
 *   there is no answer in ten seconds    giveUp              failed     1 to 3, since the shirts may still come
 *
 * Of several tasks for a line, the oldest get what there is (`findMadeTasks`), and the newest is refused (`noteRefusal`,
 * `settleShortages`).
 */

export type LineChange =
  /**
   * "Add to Bag". After "There is no answer", the next addition with the same key means the same pieces: the line then has
   * `atMost` so many.
   */
  | { kind: 'add'; pieces: number; repeatKey: string; atMost?: number }
  /** "+", "−" and "Remove". The quantity holds only for the bag in which it was set. */
  | { kind: 'set'; quantity: number }
  /** A line that a late request has changed is corrected. Nobody has pressed this. */
  | { kind: 'repair' };

type OtherChange =
  /** Nothing is changed: the task waits for the bag, as it is priced for a `buyer` if it is to be paid. */
  | { kind: 'read'; buyer?: string }
  /**
   * Something else than quantities is changed, such as discount codes. `isMade` tells whether a bag has it already. Only for
   * changes that may be made in any order: an older one may be sent again after a newer one. Without a bag, they count as made.
   */
  | { kind: 'other'; send: (bagId: string) => Promise<Answer>; isMade?: (cart: BagRecord) => boolean };

type OnLine = { change: LineChange; line: TrackedLine };
type OnBag = { change: OtherChange; line?: undefined };

export type TaskOptions = (OnLine | OnBag) & {
  /** The message of the error if the shop refuses. */
  message: string;
  /** By `performance.now()`. */
  pressedAt: number;
  /** Tasks with the same batch go in one request, such as several lines to be removed. */
  batch?: object;
};

export type Task = TaskOptions & {
  state: 'pending' | 'done' | 'failed';
  /** Why it has failed. */
  error?: unknown;
  /** The end of the task, whether it is done or has failed. */
  end: Promise<void>;
  resolveEnd: () => void;
  /** Whether the shop was ever asked for it. */
  isSent: boolean;
  /** After a request without an answer, a task rests for a moment, while others have their turn. */
  isResting: boolean;
  backOff: () => Promise<void>;
  /** The failures that leave open whether its change was made. */
  lostChanges: unknown[];
  /** The shop's last refusal, with the quantity that the line had, and the one that was asked for. */
  refusal?: { error: ShopifyError; had: number; wanted: number };
  /** Set if the shop has refused it together with others: nobody knows which of them is the reason. */
  goesAlone: boolean;
};

export type LineTask = Task & OnLine;

/** The pending tasks, in the order of their turns. */
const getQueue = perSession(() => ({ tasks: [] as readonly Task[] }));

export const getPendingTasks = (): readonly Task[] => getQueue().tasks;

export function addTask(options: TaskOptions): Task {
  let resolveEnd: Task['resolveEnd'] = () => {};
  const end = new Promise<void>((resolve) => {
    resolveEnd = resolve;
  });
  const task: Task = {
    ...options,
    backOff: createBackoff(),
    end,
    goesAlone: false,
    isResting: false,
    isSent: false,
    lostChanges: [],
    resolveEnd,
    state: 'pending',
  };
  const queue = getQueue();
  queue.tasks = [...queue.tasks, task];
  if (task.line) addToLine(task);
  return task;
}

export const hasWaitingTasks = (): boolean => getPendingTasks().some(({ isResting }) => !isResting);

/** Gives the task whose turn it is, and puts it behind the others. */
export function takeNextTask(): Task | undefined {
  const queue = getQueue();
  const next = queue.tasks.find(({ isResting }) => !isResting);
  if (next) queue.tasks = [...queue.tasks.filter((task) => task !== next), next];
  return next;
}

function endTask(task: Task, state: 'done' | 'failed'): void {
  const queue = getQueue();
  const { line } = task;
  queue.tasks = queue.tasks.filter((other) => other !== task);
  if (line) line.tasks = line.tasks.filter((other) => other !== task);
  task.state = state;
  task.resolveEnd();
}

/** Ends a task that is done. What its line has now counts from here on. */
export function completeTask(task: Task): void {
  if (task.state !== 'pending') return;
  endTask(task, 'done');
  if (task.line) expectAnything(task.line);
}

/** Ends a task that has failed. If the shop has refused it before, that is the reason. */
export function failTask(task: Task, error: unknown): void {
  if (task.state !== 'pending') return;
  task.error = task.refusal?.error ?? error;
  endTask(task, 'failed');
}

/** Ends a task without an answer. The shop may still make its change, or have made it. */
export function giveUp(task: Task): void {
  if (task.state !== 'pending') return;
  failTask(task, new NoAnswer());
  if (task.line) leaveUnanswered(task.line, task.change);
}

/** Whether the shopper's bag has what a task wants that changes no quantity. */
function isMade(cart: BagRecord | undefined, { change }: OnBag): boolean {
  // Without a bag, there is nothing to read or to change.
  if (!cart) return true;
  if (change.kind === 'read') return change.buyer === undefined || isReadToPay(change.buyer);
  return change.isMade?.(cart) === true;
}

/**
 * Whether a task was refused, and its line is still as before. If not, the refusal means nothing: a browser may send a request
 * twice, and the shop then refuses the second one.
 */
function isRefused(cart: BagRecord | undefined, { refusal, line }: Task): boolean {
  if (!refusal || !line) return refusal !== undefined;
  return countPieces(cart, line) === refusal.had && getWanted(cart, line) === refusal.wanted;
}

/** Compares all tasks and their lines with the shopper's bag, and ends the tasks whose outcome it shows. */
export function settleTasks(cart: BagRecord | undefined): void {
  if (isOtherBag(cart)) moveToBag(cart);
  for (const line of getTrackedLines()) for (const task of findMadeTasks(cart, line)) completeTask(task);
  for (const task of getPendingTasks()) {
    if (!task.line && isMade(cart, task)) completeTask(task);
    else if (isRefused(cart, task)) failTask(task, task.refusal?.error);
  }
  // Only now is it known which tasks still count from this bag.
  updateExpected(cart);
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
