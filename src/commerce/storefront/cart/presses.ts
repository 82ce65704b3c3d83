import { createBackoff } from '@/core/changes/createBackoff';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { perSession } from '@/core/session/session';
import { getCachedBag, getLastLines, invalidateAndCatchUp, isReadToPay } from './bagCache';
import { type BagLine, type BagRecord, type Goods, getGoodsKey, readLines } from './bagLines';
import type { Answer } from './requests';
import type { ShopifyError } from './ShopifyError';

/**
 * What was pressed, and how many pieces of each line the shopper wants by that: the line's target. `reconcileBag.ts` makes the
 * shop's bag match. Nothing here sends a request, or waits.
 *
 * With 1 shirt in the bag, somebody adds 2 more:
 *
 *   what happens                     function                the press   the target
 *   it is pressed                    addPress                waiting     3, so the bag lacks 2
 *   a bag has 3                      settlePresses           done        3
 *   the shop has only 1 more         acceptShortage          done        2
 *   the shop refuses                 noteRefusal
 *   … and the bag is as before       settlePresses           failed      1
 *   there is no answer in time       failPress               failed      3, since the shirts may still come. The same press
 *                                                                        again means the same shirts: 3, not 5
 *   a late request brings 2 more     checkTargets                        3, so 2 of the 5 are taken out
 */

/** What a press changes. */
type Change =
  /** "Add to Bag" adds pieces. After "There is no answer", the next addition with the same key means the same pieces. */
  | { kind: 'add'; pieces: number; retryKey: string }
  /** "+", "−" and "Remove" set the quantity. It holds only for the bag in which it was set. */
  | { kind: 'set'; pieces: number }
  /** Nobody has pressed: a line is brought back to its target, which a late request has missed. */
  | { kind: 'repair' }
  /** Nothing is changed: the press waits for the bag, as it is priced for a `buyer` if it is to be paid. */
  | { kind: 'read'; buyer?: string }
  /** Something else than quantities is changed, such as discount codes. `isMade` tells whether a bag has it already. */
  | { kind: 'other'; send: (bagId: string) => Promise<Answer>; isMade?: (cart: BagRecord) => boolean };

export type PressOptions = {
  change: Change;
  /** The message of the error if the shop refuses. */
  message: string;
  /** The line whose quantity it changes. */
  target?: Target;
};

type Failure = { error: unknown };

export type Press = PressOptions & {
  /** A press rests after a request without an answer, while others have their turn. */
  state: 'waiting' | 'resting' | 'done' | 'failed';
  /** Whether the shop was asked for its change. */
  wasSent: boolean;
  /** The failures that leave open whether its change was made. */
  lostChanges: unknown[];
  /** The last refusal by the shop. The press has failed if the next bag has the same lines as the one before. */
  refusal?: { error: ShopifyError; linesBefore?: string };
  /** Set if the shop has refused it together with others: nobody knows which of them is the reason. */
  goesAlone: boolean;
  backOff: () => Promise<void>;
  /** The end of the press: with a failure, or with nothing if it is done. */
  end: Promise<Failure | undefined>;
  resolveEnd: (failure?: Failure) => void;
};

/**
 * How many pieces of a line the shopper wants: the quantity `before` the presses, changed by each of them. With 1 shirt in the bag:
 *
 *                              before      presses   unanswered
 *   nothing is pending         1           none
 *   2 more are wanted          1           + 2
 *   … but there is no answer   3           none      1 before
 *   another tab changes it     not known   none
 */
export type Target = {
  readonly key: string;
  /** What the line is made of. It may not be in the bag yet, or not any more. */
  goods: Goods;
  /** If it is not known, the quantity in the next bag counts. */
  before?: number;
  /** The newest one is the last. */
  presses: readonly Press[];
  /** The last press, if it got no answer: the shop may still make its change. */
  unanswered?: { before: number; retryKey?: string };
  /** Set if a request has ended later than its press: the next bag that is read shows whether the line has its target. */
  needsCheck: boolean;
};

const getState = perSession(() => ({
  /** The bag to which the targets belong. */
  bagId: undefined as string | undefined,
  targets: new Map<string, Target>(),
  /** The pending presses, in the order of their turns. */
  presses: [] as readonly Press[],
}));

const getTargets = (): Target[] => [...getState().targets.values()];

/** Gives the target of a line; a new one if nobody has changed it yet. */
export function getTarget({ attributes, merchandiseId }: Goods, lineId?: string): Target {
  const { targets } = getState();
  const goods = { attributes, merchandiseId };
  const goodsKey = getGoodsKey(goods);
  const inBag = getLastLines().filter((line) => getGoodsKey(line) === goodsKey);
  // Two lines of an older bag may differ in nothing but their proofs: their ids are their keys.
  const key = inBag.length > 1 ? (lineId ?? inBag[0]?.id ?? '') : goodsKey;
  const target = targets.get(key) ?? { goods, key, needsCheck: false, presses: [] };
  target.goods = goods;
  targets.set(key, target);
  return target;
}

const findLine = (cart: BagRecord | undefined, { key }: Target): BagLine | undefined =>
  readLines(cart).find((line) => line.id === key || getGoodsKey(line) === key);

const countPieces = (cart: BagRecord | undefined, target: Target): number =>
  findLine(cart, target)?.quantity ?? 0;

function applyChange(quantity: number, { change }: Press): number {
  if (change.kind === 'add') return quantity + change.pieces;
  return change.kind === 'set' ? change.pieces : quantity;
}

/** The quantity that the shopper wants. The target was compared with a bag before (`compareTargets`). */
const getQuantity = ({ before = 0, presses }: Pick<Target, 'before' | 'presses'>): number =>
  presses.reduce(applyChange, before);

function setTarget(target: Target, quantity: number): void {
  target.before = quantity;
  target.presses = [];
  target.unanswered = undefined;
}

export const isPending = ({ state }: Press): boolean => state === 'waiting' || state === 'resting';

/** Whether a pending press waits for a line. */
const isAwaited = (target: Target): boolean => getState().presses.some((press) => press.target === target);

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
    wasSent: false,
  };
  const state = getState();
  state.presses = [...state.presses, press];
  if (press.target && press.change.kind !== 'repair') changeTarget(press.target, press);
  return press;
}

function changeTarget(target: Target, press: Press): void {
  target.before = countBefore(target, press);
  target.presses = [...target.presses, press];
  target.unanswered = undefined;
}

/** Gives the quantity from which a new press counts. */
function countBefore(target: Target, { change }: Press): number | undefined {
  const { before, needsCheck, presses, unanswered } = target;
  if (unanswered && change.kind === 'add' && change.retryKey === unanswered.retryKey) {
    // The same pieces count already, unless another tab has taken them out.
    const expected = unanswered.before + change.pieces;
    const there = before ?? expected;
    return there < expected ? there : there - change.pieces;
  }
  // Late pieces in the bag don't count: they will be taken out.
  if (presses.length || (needsCheck && !unanswered)) return before;
  const cart = getCachedBag();
  return cart && countPieces(cart, target);
}

const findWaitingPress = () => getState().presses.find(({ state }) => state === 'waiting');

export const hasWaitingPresses = (): boolean => findWaitingPress() !== undefined;

/** Gives the press whose turn it is, and puts it behind the others. */
export function takeNextPress(): Press | undefined {
  const state = getState();
  const next = findWaitingPress();
  if (next) state.presses = [...state.presses.filter((press) => press !== next), next];
  return next;
}

/** Lets a press rest or wait, unless it has ended. */
export function setPending(press: Press, state: 'waiting' | 'resting'): void {
  if (isPending(press)) press.state = state;
}

/** Lets the targets count from a bag. In another one than before, additions are counted anew, and no set quantity holds. */
function compareTargets(cart: BagRecord | undefined): void {
  const state = getState();
  const isSameBag = state.bagId === cart?.id;
  state.bagId = cart?.id;
  for (const target of getTargets()) {
    if (!isSameBag) {
      target.before = undefined;
      target.presses = target.presses.filter(({ change }) => change.kind === 'add');
      target.unanswered = undefined;
    }
    target.before ??= countPieces(cart, target);
  }
}

/** Ends the presses of which the shopper's bag shows the outcome. */
export function settlePresses(cart: BagRecord | undefined): void {
  compareTargets(cart);
  const lines = JSON.stringify(readLines(cart));
  for (const press of getState().presses) {
    const { lostChanges, refusal, state } = press;
    if (isMade(press, cart)) completePress(press);
    else if (refusal?.linesBefore === lines) failPress(press, refusal.error);
    else if (state === 'waiting' && lostChanges.length > 1) {
      // A new bag may have been made all the same: without its id, it can't be found.
      const error = new Error('The bag was not changed.', { cause: lostChanges.at(-1) });
      failPress(press, cart ? error : new NoAnswer());
    }
  }
}

/** Whether a bag has what a press wants. */
function isMade({ change, target }: Press, cart: BagRecord | undefined): boolean {
  if (target) return countPieces(cart, target) === getQuantity(target);
  if (!cart) return true;
  if (change.kind === 'read') return change.buyer === undefined || isReadToPay(change.buyer);
  return change.kind === 'other' && change.isMade?.(cart) === true;
}

function endPress(press: Press, failure?: Failure): void {
  const state = getState();
  state.presses = state.presses.filter((other) => other !== press);
  press.state = failure ? 'failed' : 'done';
  press.resolveEnd(failure);
}

export function completePress(press: Press): void {
  const { change, target } = press;
  endPress(press);
  if (!target) return;
  target.needsCheck = false;
  if (change.kind !== 'repair' && !isAwaited(target)) setTarget(target, getQuantity(target));
}

/** Ends a press that has failed. Only after "There is no answer" may the shop still make its change. */
export function failPress(press: Press, error: unknown): void {
  if (!isPending(press)) return;
  endPress(press, { error });
  const { target } = press;
  if (!target?.presses.includes(press)) return;
  // Without a bag to compare, the shop was never asked.
  if (error instanceof NoAnswer && target.before !== undefined) keepUnanswered(target, press);
  else target.presses = target.presses.filter((other) => other !== press);
}

function keepUnanswered(target: Target, press: Press): void {
  const { before = 0, presses } = target;
  const { change } = press;
  if (!isAwaited(target)) {
    setTarget(target, getQuantity(target));
    target.unanswered = { before, ...(change.kind === 'add' && { retryKey: change.retryKey }) };
    return;
  }
  // Other presses go on without the pieces that this one adds. But what it may have taken out isn't put back.
  const place = presses.indexOf(press);
  const former = getQuantity({ before, presses: presses.slice(0, place) });
  const quantity = applyChange(former, press);
  if (quantity < former) target.before = quantity;
  target.presses = quantity < former ? presses.slice(place + 1) : presses.filter((other) => other !== press);
}

/** A change to be sent to the shop: of lines, which are all added, changed or removed, or of something else. */
export type ChangeRequest = {
  before: BagRecord | undefined;
  lines: readonly { line?: BagLine; quantity: number; target: Target }[];
  other?: (bagId: string) => Promise<Answer>;
  /** The press that has its turn. */
  press: Press;
  /** All presses that the change serves. */
  presses: readonly Press[];
};

/** Whether one request can serve another press, too. It either adds, changes or removes lines. */
function goesWith(press: Press, other: Press, before: BagRecord | undefined): boolean {
  const { target } = press;
  if (other === press) return true;
  if (!target || !other.target) return false;
  if (other.target === target) return true;
  if (press.goesAlone || other.goesAlone || other.state !== 'waiting') return false;
  const getKind = (wanted: Target) => {
    if (!findLine(before, wanted)) return 'add';
    return getQuantity(wanted) > 0 ? 'change' : 'remove';
  };
  return getKind(other.target) === getKind(target);
}

/** Chooses what a bag lacks for a press, and what can go with it. */
export function chooseRequest(press: Press, before: BagRecord | undefined): ChangeRequest {
  const { change } = press;
  const presses = getState().presses.filter((other) => goesWith(press, other, before));
  for (const served of presses) served.wasSent = true;
  const targets = new Set(presses.flatMap((served) => served.target ?? []));
  const lines = [...targets].map((wanted) => ({
    line: findLine(before, wanted),
    quantity: getQuantity(wanted),
    target: wanted,
  }));
  return { before, lines, press, presses, ...(change.kind === 'other' && { other: change.send }) };
}

/** Gives the newest press for a line: of three quick ones on "+", the shop may allow two. */
const findNewestPress = (target: Target): Press | undefined =>
  target.presses.findLast(isPending) ?? getState().presses.find((press) => press.target === target);

/**
 * Notes that the shop has refused a request. The next bag has the last word: a browser may send a request twice, and the shop then
 * refuses the second one.
 */
export function noteRefusal({ before, lines, press, presses }: ChangeRequest, error: ShopifyError): void {
  const [line, ...others] = lines;
  if (others.length) {
    // The shop takes all lines of a request, or nothing, and nobody knows which one is the reason.
    for (const served of presses) served.goesAlone = true;
    return;
  }
  for (const served of presses) served.refusal = { error };
  // If the shopper has pressed again since the request was sent, the next one has the new quantity.
  if (line && getQuantity(line.target) !== line.quantity) return;
  const refused = (line && findNewestPress(line.target)) ?? press;
  refused.refusal = { error, linesBefore: JSON.stringify(readLines(before)) };
}

/**
 * Compares what the shop has given with what it was asked for. If stock was short, that is the new target: who wants 5 and gets 3
 * has 3. But if the newest press has brought nothing, it is refused.
 */
export function acceptShortage(
  { before, lines }: ChangeRequest,
  after: BagRecord,
  refusal: ShopifyError,
): void {
  const isShort = refusal.userErrors.length > 0;
  for (const { quantity, target } of lines) {
    const pieces = countPieces(after, target);
    const newest = findNewestPress(target);
    // If the shopper has pressed again since the request was sent, the next one has the new quantity.
    if (pieces === quantity || getQuantity(target) !== quantity || !newest) continue;
    // What an older request has brought meanwhile is no gain of this one.
    const gained = pieces - Math.max(countPieces(before, target), target.before ?? 0);
    const isAddition = target.presses.some(({ change }) => change.kind === 'add');
    if (isAddition ? gained <= 0 : gained === 0) failPress(newest, refusal);
    else if (isShort && pieces < quantity) setTarget(target, pieces);
  }
}

/** Notes that a request for some lines has ended. If no press waits for them any more, it has ended late. */
export function noteRequestEnd({ lines }: ChangeRequest): void {
  for (const { target } of lines) if (!isAwaited(target)) target.needsCheck = true;
}

/** Whether late requests have left lines to be compared with the bag. */
export const hasUncheckedLines = (): boolean => getTargets().some(({ needsCheck }) => needsCheck);

/** Checks the lines that late requests may have changed, and gives those to be repaired. Missing pieces come back only if the last press was done. */
export function checkTargets(cart: BagRecord): Target[] {
  compareTargets(cart);
  const unchecked = getTargets().filter(({ needsCheck, presses }) => needsCheck && !presses.length);
  for (const target of unchecked) {
    const missing = getQuantity(target) - countPieces(cart, target);
    target.needsCheck = missing < 0 || (missing > 0 && !target.unanswered);
  }
  return unchecked.filter(({ needsCheck }) => needsCheck);
}

/**
 * Follows a change in another tab, which names the variants that it has changed. Their lines count from the next bag. Only what
 * this tab has asked for itself, and not got yet, still counts from before.
 */
export function followOtherTab(variantIds: readonly string[]): void {
  for (const target of getTargets()) {
    const wasSent = target.presses.some((press) => press.wasSent);
    if (!wasSent && variantIds.includes(target.goods.merchandiseId)) target.before = undefined;
  }
  invalidateAndCatchUp();
}

/** Takes the targets from the bag that the shopper sees as the checkout opens. What lands later is taken out again. */
export function adoptBagAsTargets(cart: BagRecord): void {
  for (const target of getTargets()) if (!isAwaited(target)) setTarget(target, countPieces(cart, target));
}

/** Notes that a line has sold out: it must not be put back. */
export function noteSoldOut(line: BagLine): void {
  const target = getTarget(line, line.id);
  if (!isAwaited(target)) setTarget(target, 0);
}

/**
 * Whether a bag that the shop has made for some presses becomes the shopper's own. They may have another one by now, or have
 * paid for the same pieces in another one.
 */
export function adoptNewBag({ id }: BagRecord, presses: readonly Press[]): boolean {
  const state = getState();
  if (state.bagId || presses.every((press) => press.state === 'done')) return false;
  state.bagId = id;
  return true;
}
