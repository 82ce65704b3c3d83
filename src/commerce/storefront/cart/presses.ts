import type { CartWarning } from '@framework/commerce-datasource/cart/cartPayload';
import { createBackoff } from '@/core/changes/createBackoff';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { perSession } from '@/core/session/session';
import { isReadToPay } from './bagCache';
import { type BagLine, type BagRecord, readLines } from './bagLines';
import { isShortage } from './bagNotices';
import type { Answer } from './requests';
import { ShopifyError } from './ShopifyError';
import {
  addChange,
  compareTargets,
  countPieces,
  dropChange,
  findLine,
  getQuantity,
  leaveUnanswered,
  type QuantityChange,
  setTarget,
  type Target,
} from './targets';

/**
 * The queue of presses that wait for the shop. Nothing here sends a request, or waits: `reconcileBag.ts` does.
 *
 * With 1 shirt in the bag, somebody adds 2 more:
 *
 *   what happens                   function                        the press   the line's target (`targets.ts`)
 *   it is pressed                  addPress                        waiting     3, so the bag lacks 2
 *   a bag has 3                    settlePresses                   done        3
 *   the shop has only 1 more       acceptShortage                  done        2
 *   the shop refuses, and
 *     the next bag has still 1     noteRefusal, settlePresses      failed      1
 *   there is no answer in time     giveUp                          failed      3, since the shirts may still come. The same press
 *                                                                              again means the same shirts: 3, not 5
 */

type Change =
  | QuantityChange
  /** Nothing is changed: the press waits for the bag, as it is priced for a `buyer` if it is to be paid. */
  | { kind: 'read'; buyer?: string }
  /** Something else than quantities is changed, such as discount codes. `isMade` tells whether a bag has it already. */
  | { kind: 'other'; send: (bagId: string) => Promise<Answer>; isMade?: (cart: BagRecord) => boolean };

export type PressOptions = {
  /** The message of the error if the shop refuses. */
  message: string;
  /** By `performance.now()`. What is pressed at the same moment goes in one request, such as several lines to be removed. */
  pressedAt: number;
} & (
  | { change: QuantityChange; target: Target }
  | { change: Exclude<Change, QuantityChange>; target?: undefined }
);

type Failure = { error: unknown };

export type Press = PressOptions & {
  /** A press rests after a request without an answer, while others have their turn. */
  state: 'waiting' | 'resting' | 'done' | 'failed';
  /** The failures that leave open whether its change was made. */
  lostChanges: unknown[];
  /** The last refusal by the shop, which is told if nothing better is known in time. */
  refusal?: ShopifyError;
  /** A refusal counts if the next bag has the same lines, and if only this press can be the reason. */
  unconfirmedRefusal?: { linesBefore: string; isOnlySuspect: boolean };
  /** Set if the shop has refused it together with others: nobody knows which of them is the reason. */
  goesAlone: boolean;
  backOff: () => Promise<void>;
  /** The end of the press: with a failure, or with nothing if it is done. */
  end: Promise<Failure | undefined>;
  resolveEnd: (failure?: Failure) => void;
};

/** The pending presses, in the order of their turns. */
const getQueue = perSession(() => ({ presses: [] as readonly Press[] }));

export const isPending = ({ state }: Press): boolean => state === 'waiting' || state === 'resting';

export function addPress(options: PressOptions): Press {
  let resolveEnd: Press['resolveEnd'] = () => {};
  const end = new Promise<Failure | undefined>((resolve) => {
    resolveEnd = resolve;
  });
  const press: Press = {
    ...options,
    backOff: createBackoff(),
    end,
    goesAlone: false,
    lostChanges: [],
    resolveEnd,
    state: 'waiting',
  };
  const queue = getQueue();
  queue.presses = [...queue.presses, press];
  if (press.target) addChange(press.target, press.change);
  return press;
}

const findWaitingPress = () => getQueue().presses.find(({ state }) => state === 'waiting');

export const hasWaitingPresses = (): boolean => findWaitingPress() !== undefined;

/** Gives the press whose turn it is, and puts it behind the others. */
export function takeNextPress(): Press | undefined {
  const queue = getQueue();
  const next = findWaitingPress();
  if (next) queue.presses = [...queue.presses.filter((press) => press !== next), next];
  return next;
}

/** Lets a press rest or wait, unless it has ended. */
export function setPending(press: Press, state: 'waiting' | 'resting'): void {
  if (isPending(press)) press.state = state;
}

function endPress(press: Press, failure?: Failure): void {
  const queue = getQueue();
  queue.presses = queue.presses.filter((other) => other !== press);
  press.state = failure ? 'failed' : 'done';
  press.resolveEnd(failure);
}

/** Ends a press that is done: the shop's bag has what it wants. */
export function completePress(press: Press): void {
  if (!isPending(press)) return;
  endPress(press);
  const { target } = press;
  if (!target) return;
  if (press.change.kind === 'repair') {
    dropChange(target, press.change);
    target.needsCheck = false;
    return;
  }
  // All presses for a line are done together: each leaves the target as it is.
  setTarget(target, getQuantity(target));
}

/** Ends a press whose change was not made. */
export function failPress(press: Press, error: unknown): void {
  if (!isPending(press)) return;
  endPress(press, { error });
  if (press.target) dropChange(press.target, press.change);
}

/** Ends a press that has waited too long. The shop may still make its change, or have made it. */
export function giveUp(press: Press): void {
  if (!isPending(press)) return;
  endPress(press, { error: press.refusal ?? new NoAnswer() });
  if (press.target) leaveUnanswered(press.target, press.change);
}

/** Ends the presses of which the shopper's bag shows the outcome. */
export function settlePresses(cart: BagRecord | undefined): void {
  compareTargets(cart);
  const lines = JSON.stringify(readLines(cart));
  for (const press of getQueue().presses) {
    const { lostChanges, refusal, state, unconfirmedRefusal } = press;
    press.unconfirmedRefusal = undefined;
    if (hasChange(cart, press)) completePress(press);
    else if (unconfirmedRefusal?.linesBefore === lines) {
      if (unconfirmedRefusal.isOnlySuspect) failPress(press, refusal);
      else press.goesAlone = true;
    } else if (state === 'waiting' && lostChanges.length > 1) {
      // Without a bag, a new one may have been made all the same: it can't be found without its id.
      if (cart) failPress(press, new Error('The bag was not changed.', { cause: lostChanges.at(-1) }));
      else giveUp(press);
    }
  }
}

/** Whether a bag has what a press wants. */
function hasChange(cart: BagRecord | undefined, { change, target }: Press): boolean {
  if (target) return countPieces(cart, target) === getQuantity(target);
  if (!cart) return true;
  if (change.kind === 'read') return change.buyer === undefined || isReadToPay(change.buyer);
  return change.isMade?.(cart) === true;
}

/** A change to be sent to the shop: of lines, which are all added, changed or removed, or of something else. */
export type ChangeRequest = {
  before: BagRecord | undefined;
  lines: readonly { line?: BagLine; quantity: number; target: Target }[];
  other?: (bagId: string) => Promise<Answer>;
  /** The press that has its turn. */
  press: Press;
  /** All presses that the request serves. */
  served: readonly Press[];
};

/** Whether one request can serve another press, too. It either adds, changes or removes lines. */
function goesWith(press: Press, other: Press, before: BagRecord | undefined): boolean {
  if (other === press) return true;
  if (!press.target || !other.target) return false;
  if (other.target === press.target) return true;
  if (press.goesAlone || other.goesAlone || other.pressedAt !== press.pressedAt) return false;
  const getKind = (target: Target) => {
    if (!findLine(before, target)) return 'add';
    return getQuantity(target) > 0 ? 'change' : 'remove';
  };
  return getKind(other.target) === getKind(press.target);
}

/** Makes the request for what a bag lacks for a press, and for what can go with it. */
export function createRequest(press: Press, before: BagRecord | undefined): ChangeRequest {
  const served = getQueue().presses.filter((other) => goesWith(press, other, before));
  const targets = [...new Set(served.flatMap(({ target }) => target ?? []))];
  for (const target of targets) target.isRequested = true;
  const lines = targets.map((target) => ({
    line: findLine(before, target),
    quantity: getQuantity(target),
    target,
  }));
  const other = press.change.kind === 'other' ? press.change.send : undefined;
  return { before, lines, other, press, served };
}

/** Gives the newest press for a line: of three quick ones on "+", the shop may allow two. */
const findNewestPress = (target: Target): Press | undefined =>
  getQueue().presses.find((press) => press.target === target && press.change === target.changes.at(-1));

/**
 * Notes that the shop has refused a request. The next bag has the last word: a browser may send a request twice, and the shop then
 * refuses the second one.
 */
export function noteRefusal({ before, lines, press, served }: ChangeRequest, error: ShopifyError): void {
  const [line, ...others] = lines;
  const linesBefore = JSON.stringify(readLines(before));
  if (others.length) {
    // The shop takes all lines of a request, or nothing.
    for (const other of served) other.unconfirmedRefusal = { isOnlySuspect: false, linesBefore };
    return;
  }
  for (const other of served) other.refusal = error;
  // If the shopper has pressed again since the request was sent, the next one has the new quantity.
  if (line && getQuantity(line.target) !== line.quantity) return;
  const newest = (line && findNewestPress(line.target)) ?? press;
  newest.refusal = error;
  newest.unconfirmedRefusal = { isOnlySuspect: true, linesBefore };
}

/** The bag in the shop's answer, with its reasons if that isn't what was asked for. */
type Given = { cart: BagRecord; headers?: Answer['headers']; warnings: readonly CartWarning[] };

/**
 * Compares what the shop has given with what it was asked for. If stock is short, that is the new target: who wants 5 and gets 3
 * has 3. But the newest press is refused if it has brought nothing.
 */
export function acceptShortage(
  { before, lines, press }: ChangeRequest,
  { cart, headers, warnings }: Given,
): void {
  const shortages = warnings.filter(isShortage);
  for (const { quantity, target } of lines) {
    const pieces = countPieces(cart, target);
    const newest = findNewestPress(target);
    // If the shopper has pressed again since the request was sent, the next one has the new quantity.
    if (pieces === quantity || getQuantity(target) !== quantity || !newest) continue;
    // Pieces that an older request has brought meanwhile are no gain of this one.
    const gained = pieces - Math.max(countPieces(before, target), target.before ?? 0);
    const isAddition = target.changes.some(({ kind }) => kind === 'add');
    const isInVain = isAddition ? gained <= 0 : gained === 0;
    if (isInVain) failPress(newest, new ShopifyError(shortages, press.message, headers));
    // If other presses still want more, they have turns of their own.
    const isLast = !isInVain || !target.changes.length;
    if (shortages.length && isLast && pieces < getQuantity(target)) setTarget(target, pieces);
  }
}
