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
  bindTargets,
  countPieces,
  findMadePresses,
  getTargets,
  getWanted,
  keepExpected,
  leaveUnanswered,
  type Target,
} from './targets';

/**
 * The presses that wait for the shop. So do readings of the bag, and repairs of its lines, though nobody has pressed these. Nothing
 * here sends a request, or waits: `reconcileBag.ts` does.
 *
 * With 1 shirt in the bag, somebody adds 2 more:
 *
 *   what happens                         function            the press   the line's target (`targets.ts`)
 *   it is pressed                        addPress            pending     3, so the bag lacks 2
 *   a bag has 3                          settlePresses       done        3
 *   the shop has only 1 more             checkForShortage    done        2
 *   the shop refuses                     failPress           failed      1
 *   there is no answer in ten seconds    giveUp              failed      1 or 3, since the shirts may still come
 */

export type LineChange =
  /**
   * "Add to Bag". After "There is no answer", the next addition with the same key means the same pieces: it adds none to a line that
   * has `enough`.
   */
  | { kind: 'add'; pieces: number; retryKey: string; enough?: number }
  /** "+", "−" and "Remove". The quantity holds only for the bag in which it was set. */
  | { kind: 'set'; pieces: number }
  /** A line that a late request has changed is brought back to its target. Nobody has pressed this. */
  | { kind: 'repair' };

type OtherChange =
  /** Nothing is changed: the press waits for the bag, as it is priced for a `buyer` if it is to be paid. */
  | { kind: 'read'; buyer?: string }
  /** Something else than quantities is changed, such as discount codes. Several such changes may be made in any order. `isMade` tells
   * whether a bag has it already. */
  | { kind: 'other'; send: (bagId: string) => Promise<Answer>; isMade?: (cart: BagRecord) => boolean };

type OnLine = { change: LineChange; target: Target };
type OnBag = { change: OtherChange; target?: undefined };

export type PressOptions = (OnLine | OnBag) & {
  /** The message of the error if the shop refuses. */
  message: string;
  /** By `performance.now()`. What is pressed at the same moment goes in one request, such as several lines to be removed. */
  pressedAt: number;
};

export type Press = PressOptions & {
  state: 'pending' | 'done' | 'failed';
  /** Why it has failed. */
  error?: unknown;
  /** The end of the press, whether it is done or has failed. */
  end: Promise<void>;
  resolveEnd: () => void;
  /** Whether the shop was ever asked for it. */
  isSent: boolean;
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

export type LinePress = Press & OnLine;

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
    isSent: false,
    lostChanges: [],
    resolveEnd,
    state: 'pending',
  };
  const queue = getQueue();
  queue.presses = [...queue.presses, press];
  if (press.target) addToLine(press);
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
  const { target } = press;
  queue.presses = queue.presses.filter((other) => other !== press);
  if (target) target.presses = target.presses.filter((other) => other !== press);
  press.state = state;
  press.resolveEnd();
}

/** Ends a press that is done. What its line has now counts from here on. */
export function completePress(press: Press): void {
  if (press.state !== 'pending') return;
  endPress(press, 'done');
  if (press.target) press.target.expected = undefined;
}

/** Ends a press whose change was not made. */
export function failPress(press: Press, error: unknown): void {
  if (press.state !== 'pending') return;
  press.error = press.refusal?.error ?? error;
  endPress(press, 'failed');
}

/** Ends a press without an answer. The shop may still make its change, or have made it. */
export function giveUp(press: Press): void {
  if (press.state !== 'pending') return;
  failPress(press, new NoAnswer());
  if (press.target) leaveUnanswered(press.target, press.change);
}

/** Whether the shopper's bag has what a press wants that changes no quantity. */
function isMade(cart: BagRecord | undefined, { change }: OnBag): boolean {
  if (!cart) return true;
  if (change.kind === 'read') return change.buyer === undefined || isReadToPay(change.buyer);
  return change.isMade?.(cart) === true;
}

/**
 * Whether a press was refused, and its line is still as before. If not, the refusal means nothing: a browser may send a request
 * twice, and the shop then refuses the second one.
 */
function isRefused(cart: BagRecord | undefined, { refusal, target }: Press): boolean {
  if (!refusal || !target) return refusal !== undefined;
  return countPieces(cart, target) === refusal.had && getWanted(cart, target) === refusal.wanted;
}

/** Ends the presses whose outcome the shopper's bag shows. */
export function settlePresses(cart: BagRecord | undefined): void {
  if (bindTargets(cart?.id)) endSetQuantities();
  for (const target of getTargets()) for (const press of findMadePresses(cart, target)) completePress(press);
  for (const press of getPendingPresses()) {
    if (!press.target && isMade(cart, press)) completePress(press);
    else if (isRefused(cart, press)) failPress(press, press.refusal?.error);
  }
  keepExpected(cart);
}

/** A quantity that was set for one bag doesn't hold in another. */
function endSetQuantities(): void {
  for (const press of getPendingPresses()) {
    if (press.change.kind !== 'set') continue;
    if (press.change.pieces) failPress(press, new ShopifyAPIError(press.message));
    else completePress(press);
  }
}
