import { createBackoff } from '@/core/changes/createBackoff';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { perSession } from '@/core/session/session';
import { isReadToPay } from './bagCache';
import type { BagRecord } from './bagLines';
import type { Answer } from './requests';
import type { ShopifyError } from './ShopifyError';
import {
  addChange,
  compareTargets,
  countPieces,
  dropChange,
  getWanted,
  isReached,
  leaveUnanswered,
  type QuantityChange,
  type Target,
} from './targets';

/**
 * The presses that wait for the shop. Nothing here sends a request, or waits: `reconcileBag.ts` does.
 *
 * With 1 shirt in the bag, somebody adds 2 more:
 *
 *   what happens                         function         the press   the line's target (`targets.ts`)
 *   it is pressed                        addPress         pending     3, so the bag lacks 2
 *   a bag has 3                          settlePresses    done        3
 *   the shop has only 1 more             acceptShortage   done        2
 *   the shop refuses                     failPress        failed      1
 *   there is no answer in ten seconds    giveUp           failed      1 or 3, since the shirts may still come
 */

type LineChange =
  | QuantityChange
  /** A line that a late request has changed is brought back to its target. Nobody has pressed this. */
  | { kind: 'repair' };

type OtherChange =
  /** Nothing is changed: the press waits for the bag, as it is priced for a `buyer` if it is to be paid. */
  | { kind: 'read'; buyer?: string }
  /** Something else than quantities is changed, such as discount codes. `isMade` tells whether a bag has it already. */
  | { kind: 'other'; send: (bagId: string) => Promise<Answer>; isMade?: (cart: BagRecord) => boolean };

export type PressOptions = {
  /** The message of the error if the shop refuses. */
  message: string;
  /** By `performance.now()`. What is pressed at the same moment goes in one request, such as several lines to be removed. */
  pressedAt: number;
} & ({ change: LineChange; target: Target } | { change: OtherChange; target?: undefined });

export type Press = PressOptions & {
  state: 'pending' | 'done' | 'failed';
  /** Why it has failed. */
  error?: unknown;
  /** The end of the press, whether it is done or has failed. */
  end: Promise<void>;
  resolveEnd: () => void;
  /** After a request without an answer, a press rests for a moment, while others have their turn. */
  isResting: boolean;
  backOff: () => Promise<void>;
  /** The failures that leave open whether its change was made. */
  lostChanges: unknown[];
  /** The shop's last refusal, with the quantity that the line had, and the one that was asked for. */
  refusal?: { error: ShopifyError; had: number; wanted: number };
  /** Set if the shop has refused it together with others: nobody knows which of them is the reason. */
  goesAlone: boolean;
};

/** The pending presses, in the order of their turns. */
const getQueue = perSession(() => ({ presses: [] as readonly Press[] }));

export const getPendingPresses = (): readonly Press[] => getQueue().presses;

export function addPress(options: PressOptions): Press {
  let resolveEnd: Press['resolveEnd'] = () => {};
  const end = new Promise<void>((resolve) => {
    resolveEnd = resolve;
  });
  const press: Press = {
    ...options,
    backOff: createBackoff(),
    end,
    goesAlone: false,
    isResting: false,
    lostChanges: [],
    resolveEnd,
    state: 'pending',
  };
  const queue = getQueue();
  queue.presses = [...queue.presses, press];
  if (press.target && press.change.kind !== 'repair') addChange(press.target, press.change);
  return press;
}

export const hasWaitingPresses = (): boolean => getPendingPresses().some(({ isResting }) => !isResting);

/** Gives the press whose turn it is, and puts it behind the others. */
export function takeNextPress(): Press | undefined {
  const queue = getQueue();
  const next = queue.presses.find(({ isResting }) => !isResting);
  if (next) queue.presses = [...queue.presses.filter((press) => press !== next), next];
  return next;
}

function endPress(press: Press, state: 'done' | 'failed'): void {
  const queue = getQueue();
  queue.presses = queue.presses.filter((other) => other !== press);
  press.state = state;
  press.resolveEnd();
}

/** Ends a press that is done. */
export function completePress(press: Press): void {
  if (press.state === 'pending') endPress(press, 'done');
}

/** Ends a press whose change was not made. */
export function failPress(press: Press, error: unknown): void {
  if (press.state !== 'pending') return;
  press.error = press.refusal?.error ?? error;
  endPress(press, 'failed');
  if (press.target && press.change.kind !== 'repair') dropChange(press.target, press.change);
}

/** Ends a press that has waited too long. The shop may still make its change, or have made it. */
export function giveUp(press: Press, error: Error = new NoAnswer()): void {
  if (press.state !== 'pending') return;
  press.error = press.refusal?.error ?? error;
  endPress(press, 'failed');
  if (press.target && press.change.kind !== 'repair') leaveUnanswered(press.target, press.change);
}

/**
 * Ends the presses whose outcome the shopper's bag shows. A refusal counts only if the line is as before: a browser may send a
 * request twice, and the shop then refuses the second one.
 */
export function settlePresses(cart: BagRecord | undefined): void {
  compareTargets(cart);
  const done = getPendingPresses().filter((press) => hasChange(cart, press));
  for (const press of done) endPress(press, 'done');
  for (const press of getPendingPresses()) {
    const { refusal, target } = press;
    const isAsBefore =
      !target || (countPieces(cart, target) === refusal?.had && getWanted(cart, target) === refusal.wanted);
    if (refusal && isAsBefore) failPress(press, refusal.error);
  }
}

/** Whether a bag has what a press wants. The lines were compared with it before. */
function hasChange(cart: BagRecord | undefined, press: Press): boolean {
  if (press.target) {
    const { change, target } = press;
    return change.kind === 'repair' ? isReached(cart, target) : !target.changes.includes(change);
  }
  const { change } = press;
  if (!cart) return true;
  if (change.kind === 'read') return change.buyer === undefined || isReadToPay(change.buyer);
  return change.isMade?.(cart) === true;
}
