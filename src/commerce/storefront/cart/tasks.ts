import { createBackoff } from '@/core/changes/createBackoff';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { perSession } from '@/core/session/session';
import type { BagRecord } from './bagLines';
import type { ShopifyError } from './ShopifyError';
import type { Answer } from './sendChange';
import { addToLine, expectAnything, leaveUnanswered, type TrackedLine } from './trackedLines';

/**
 * The tasks that wait for the shop: what the shopper has pressed, readings of the bag, and repairs of its lines. Nothing here
 * sends a request, or waits: `reconcileBag.ts` does. A task ends in one of these ways:
 *
 *   completeTask   The bag has what it wants, or as much as the shop could give.
 *   failTask       It was not made, and why.
 *   giveUp         There is no answer in ten seconds. The shop may still make it, or has made it.
 *
 * `settleTasks.ts` tells which ones a bag ends.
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
export type OnBag = { change: OtherChange; line?: undefined };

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
  /** Why it fails if the next bag has no more pieces than the shop has `given`. */
  refusal?: { error: ShopifyError; given: number };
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
