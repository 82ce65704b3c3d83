import { createBackoff } from '@/core/changes/createBackoff';
import { perSession } from '@/core/session/session';
import type { BagRecord } from './bagLines';
import type { ShopifyError } from './ShopifyError';
import type { Answer } from './sendChange';
import type { TrackedLine } from './trackedLines';

/**
 * The tasks that wait for the shop: what the shopper has pressed, readings of the bag, and repairs of its lines. This file holds them,
 * and alone changes them. `reconcileBag.ts` gives them their turns, and `settleTasks.ts` ends them.
 */

export type LineChange =
  /** "Add to Bag", as `makeAddition` makes it. */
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

/** Why the shop has refused a task. If it has a line, how many pieces that had then, and how many were wanted. */
type Refusal = { error: ShopifyError; countInBag?: number; wanted?: number };

type TaskState = TaskOptions & {
  state: 'pending' | 'done' | 'failed';
  /** Why it has failed. */
  error?: unknown;
  /** The end of the task, whether it is done or has failed. */
  end: Promise<void>;
  resolveEnd: () => void;
  /** The task with the smallest number is the next one. */
  turn: number;
  /** Whether the shop was ever asked for it. */
  isSent: boolean;
  /** After a request without an answer, a task rests for a moment, while others have their turn. */
  isResting: boolean;
  backOff: () => Promise<void>;
  /** The failures that leave open whether its change was made. */
  lostChanges: readonly unknown[];
  refusal?: Refusal;
};

/** A task as other files see it. They change it only through the functions here, which may take it as `TaskState`. */
export type Task = Readonly<TaskState>;
export type LineTask = Task & Readonly<OnLine>;
export type OtherTask = Task & Readonly<OnBag>;

const getQueue = perSession(() => ({ tasks: [] as readonly Task[], turns: 0 }));

/** The pending tasks, the newest last. */
export const getPendingTasks = (): readonly Task[] => getQueue().tasks;

/** The pending tasks for a line, the newest last. */
export const getTasksFor = (line: TrackedLine): readonly LineTask[] =>
  getPendingTasks().filter((task): task is LineTask => task.line === line);

export function addTask(options: TaskOptions): Task {
  let resolveEnd: Task['resolveEnd'] = () => {};
  const end = new Promise<void>((resolve) => {
    resolveEnd = resolve;
  });
  const task: TaskState = {
    ...options,
    backOff: createBackoff(),
    end,
    isResting: false,
    isSent: false,
    lostChanges: [],
    resolveEnd,
    state: 'pending',
    turn: 0,
  };
  putBehind(task);
  const queue = getQueue();
  queue.tasks = [...queue.tasks, task];
  return task;
}

/** Puts a task behind all others. */
export function putBehind(task: TaskState): void {
  const queue = getQueue();
  queue.turns += 1;
  task.turn = queue.turns;
}

/** Gives the task whose turn it is, if any waits for one. */
export function getNextTask(): Task | undefined {
  const waiting = getPendingTasks().filter(({ isResting }) => !isResting);
  const first = Math.min(...waiting.map(({ turn }) => turn));
  return waiting.find(({ turn }) => turn === first);
}

/** Lets a task rest for a moment: the shop may be about to make a lost change all the same. */
export async function restTask(task: TaskState): Promise<void> {
  task.isResting = true;
  await task.backOff();
  task.isResting = false;
}

export function noteSent(tasks: readonly TaskState[]): void {
  for (const task of tasks) task.isSent = true;
}

export function noteLostChange(task: TaskState, error: unknown): void {
  task.lostChanges = [...task.lostChanges, error];
}

export function noteRefusal(task: TaskState, refusal: Refusal): void {
  task.refusal = refusal;
}

/** Has a task go alone from now on. */
export function leaveBatch(task: TaskState): void {
  task.batch = undefined;
}

/** Has a task want no pieces any more. */
export function wantNone(task: TaskState): void {
  task.change = { kind: 'set', quantity: 0 };
}

function endTask(task: TaskState, state: 'done' | 'failed'): void {
  const queue = getQueue();
  queue.tasks = queue.tasks.filter((other) => other !== task);
  task.state = state;
  task.resolveEnd();
}

/** Ends a task that is done. */
export function completeTask(task: TaskState): void {
  if (task.state === 'pending') endTask(task, 'done');
}

/** Ends a task that has failed. */
export function failTask(task: TaskState, error: unknown): void {
  if (task.state !== 'pending') return;
  task.error = error;
  endTask(task, 'failed');
}
