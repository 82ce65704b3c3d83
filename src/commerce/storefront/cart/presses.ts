import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { createBackoff } from '@/core/changes/createBackoff';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { perSession } from '@/core/session/session';
import { getCachedBag, getLastLines, invalidateAndCatchUp } from './bagCache';
import { type BagLine, type Goods, getGoodsKey, readLines } from './bagLines';
import type { Answer } from './requests';
import type { ShopifyError } from './ShopifyError';

/**
 * What the shopper wants: each line has a target, which follows from what was pressed. `reconcileBag.ts` makes the shop's bag
 * match. Nothing here sends a request, or waits.
 *
 * With 1 shirt in the bag, somebody adds 2 more:
 *
 *   what happens                       function              the press   the target
 *   it is pressed                      addPress              waiting     3, so the bag lacks 2
 *   a bag has 3                        settlePresses         done        3
 *   the shop has only 1 more           acceptShortage        done        2
 *   it refuses                         noteRefusal           failed      1
 *   there is no answer in time         failPress             failed      3, since the shirts may still come. The same press
 *                                                                        again means the same shirts: 3, not 5
 *   a late request brings 2 more       findTargetsToRepair               3, so 2 of the 5 are taken out
 */

type Cart = CartApiObjectFragment;

/** What a press changes. */
type Change =
  /** "Add to Bag". After "There is no answer", an addition with the same key means the same pieces. */
  | { kind: 'add'; pieces: number; retryKey: string }
  /** "+", "−" and "Remove". The quantity doesn't hold in another bag. */
  | { kind: 'set'; pieces: number }
  /** Nobody has pressed: the line is brought back to its target, which a late request has missed. */
  | { kind: 'repair' }
  /** Nothing: any bag will do. */
  | { kind: 'read' }
  /** Something else than quantities, such as discount codes. `isMade` tells whether a bag has it already. */
  | { kind: 'other'; send: (cart: Cart) => Promise<Answer>; isMade?: (cart: Cart) => boolean };

/** How many pieces of a line the shopper wants. The line may not be in the bag yet, or not any more. */
export type Target = {
  readonly key: string;
  goods: Goods;
  /** The quantity before the presses. Until a bag was compared, it is unknown: that in the bag will count. */
  before?: number;
  /** What was pressed since, the newest last. */
  presses: readonly Press[];
  /** The last press, if it has failed while the shop may still make its change: the quantity before it, and its key. */
  unanswered?: { before: number; retryKey?: string };
  /** Set if a request has ended later than its press: the next bag that is read shows whether the line has its target. */
  needsCheck: boolean;
};

export type PressOptions = {
  change: Change;
  /** The message of the error if the shop refuses. */
  message: string;
  /** The line whose quantity it changes. */
  target?: Target;
};

export type Press = PressOptions & {
  /** A press rests after a request that has failed without an answer. Others go first. */
  state: 'waiting' | 'resting' | 'done' | 'failed';
  /** Whether the shop was asked for its change. */
  wasSent: boolean;
  /** Set once the shop has refused it together with others: nobody knows which of them was the reason. */
  goesAlone: boolean;
  /** The failures that leave open whether its change was made. */
  failures: unknown[];
  /** The last refusal by the shop, and the bag's lines at that time, if only this press can be the reason. */
  refusal?: { error: ShopifyError; lines?: string };
  backOff: () => Promise<void>;
  /** Comes when the press is done, or has failed. */
  end: Promise<Failure | undefined>;
  finish: (failure?: Failure) => void;
};

type Failure = { error: unknown };

const getState = perSession(() => ({
  /** The bag to which the targets belong. */
  bagId: undefined as string | undefined,
  targets: new Map<string, Target>(),
  /** The pending presses. The next request is for the first one. */
  presses: [] as readonly Press[],
}));

const getTargets = (): Target[] => [...getState().targets.values()];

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

const findLine = (cart: Cart | undefined, { key }: Target): BagLine | undefined =>
  readLines(cart).find((line) => line.id === key || getGoodsKey(line) === key);

const countPieces = (cart: Cart | undefined, target: Target): number => findLine(cart, target)?.quantity ?? 0;

function applyChange(quantity: number, { change }: Press): number {
  if (change.kind === 'add') return quantity + change.pieces;
  return change.kind === 'set' ? change.pieces : quantity;
}

/** How many pieces the shopper wants, after a bag was compared. */
const getQuantity = ({ before = 0, presses }: Pick<Target, 'before' | 'presses'>): number =>
  presses.reduce(applyChange, before);

function setQuantity(target: Target, quantity: number): void {
  target.before = quantity;
  target.presses = [];
}

export const isPending = ({ state }: Press): boolean => state === 'waiting' || state === 'resting';

/** Lets a press rest or wait, unless it has ended. */
export function setPending(press: Press, state: 'waiting' | 'resting'): void {
  if (isPending(press)) press.state = state;
}

/** The presses that wait for a request. */
export const getWaitingPresses = (): Press[] => getState().presses.filter(({ state }) => state === 'waiting');

const isAwaited = (target: Target): boolean => getState().presses.some((press) => press.target === target);

export function addPress(options: PressOptions): Press {
  let finish: Press['finish'] = () => {};
  const end = new Promise<Failure | undefined>((resolve) => {
    finish = resolve;
  });
  const press: Press = {
    ...options,
    backOff: createBackoff(),
    end,
    failures: [],
    finish,
    goesAlone: false,
    state: 'waiting',
    wasSent: false,
  };
  const state = getState();
  state.presses = [...state.presses, press];
  if (press.target && press.change.kind !== 'repair') addToTarget(press.target, press);
  return press;
}

function addToTarget(target: Target, press: Press): void {
  const { needsCheck, presses, unanswered } = target;
  const isRetry = press.change.kind === 'add' && press.change.retryKey === unanswered?.retryKey;
  const hasLatePieces = needsCheck && !unanswered;
  if (isRetry) target.before = unanswered?.before;
  else if (!presses.length && !hasLatePieces) {
    const cart = getCachedBag();
    target.before = cart && countPieces(cart, target);
  }
  target.unanswered = undefined;
  target.presses = [...presses, press];
}

/** Binds the targets to another bag. Additions are counted anew there, and a quantity that was set no longer holds. */
function bindToBag(id: string | undefined): void {
  const state = getState();
  if (state.bagId === id) return;
  state.bagId = id;
  for (const target of getTargets()) {
    target.before = undefined;
    target.presses = target.presses.filter(({ change }) => change.kind === 'add');
    target.unanswered = undefined;
  }
}

/**
 * Whether a bag that the shop has made for some presses becomes the shopper's own. They may have another one by now, or have
 * paid for the same pieces in another one.
 */
export function adoptNewBag({ id }: Cart, presses: readonly Press[]): boolean {
  const state = getState();
  if (state.bagId || presses.every((press) => press.state === 'done')) return false;
  state.bagId = id;
  return true;
}

const isMade = ({ change, target }: Press, cart: Cart | undefined): boolean => {
  if (target) return countPieces(cart, target) === getQuantity(target);
  return !cart || change.kind !== 'other' || change.isMade?.(cart) === true;
};

/** Compares the targets with the shopper's bag, and ends the presses of which it shows the outcome. */
export function settlePresses(cart: Cart | undefined): void {
  bindToBag(cart?.id);
  for (const target of getTargets()) target.before ??= countPieces(cart, target);
  const lines = JSON.stringify(readLines(cart));
  for (const press of getState().presses) {
    const { failures, refusal, state } = press;
    if (isMade(press, cart)) completePress(press);
    else if (refusal?.lines === lines) failPress(press, refusal.error);
    else if (state === 'waiting' && failures.length > 1) {
      // Without its id, a new bag can't be found.
      const error = new Error('The bag was not changed.', { cause: failures.at(-1) });
      failPress(press, cart ? error : new NoAnswer());
    }
  }
}

function endPress(press: Press, failure?: Failure): void {
  const state = getState();
  state.presses = state.presses.filter((other) => other !== press);
  press.state = failure ? 'failed' : 'done';
  press.finish(failure);
}

export function completePress(press: Press): void {
  const { target } = press;
  endPress(press);
  if (!target) return;
  target.needsCheck = false;
  if (!isAwaited(target)) setQuantity(target, getQuantity(target));
}

/** Ends a press that has failed. After "There is no answer", its change may still be made; otherwise it is taken back. */
export function failPress(press: Press, error: unknown): void {
  if (!isPending(press)) return;
  endPress(press, { error });
  const { change, target } = press;
  if (!target || change.kind === 'repair') return;
  const others = target.presses.filter((other) => other !== press);
  const quantity = getQuantity(target);
  const before = getQuantity({ ...target, presses: others });
  // Without a bag to compare with, the shop was never asked.
  const isOpen = error instanceof NoAnswer && target.before !== undefined;
  const isLast = !isAwaited(target);
  // The other presses go on without it. But what it may have taken out isn't put back.
  if (!isOpen || (!isLast && quantity >= before)) target.presses = others;
  if (!isLast || target.before === undefined) return;
  setQuantity(target, getQuantity(target));
  if (isOpen) target.unanswered = { before, ...(change.kind === 'add' && { retryKey: change.retryKey }) };
}

type LineRequest = { target: Target; line?: BagLine; quantity: number };

/** A change to be sent: either lines, which are all added, changed or removed, or something `other`. */
export type ChangeRequest = {
  before: Cart | undefined;
  lines: readonly LineRequest[];
  message: string;
  other?: (cart: Cart) => Promise<Answer>;
  presses: readonly Press[];
};

function getKind(press: Press, cart: Cart | undefined): 'add' | 'change' | 'remove' | Press {
  const { target } = press;
  if (!target || press.goesAlone) return press;
  if (!findLine(cart, target)) return 'add';
  return getQuantity(target) > 0 ? 'change' : 'remove';
}

/** Chooses the next change of a bag: for the press that has waited the longest, and for those that can go with it. */
export function takeNextRequest(before: Cart | undefined): ChangeRequest | undefined {
  const state = getState();
  const [first] = getWaitingPresses();
  if (!first) return undefined;
  const kind = getKind(first, before);
  const presses = getWaitingPresses().filter((press) => getKind(press, before) === kind);
  state.presses = [...state.presses.filter((press) => !presses.includes(press)), ...presses];
  for (const press of presses) press.wasSent = true;
  const targets = new Set(presses.flatMap(({ target }) => target ?? []));
  const lines = [...targets].map((target) => ({
    line: findLine(before, target),
    quantity: getQuantity(target),
    target,
  }));
  const { change, message } = first;
  return { before, lines, message, presses, ...(change.kind === 'other' && { other: change.send }) };
}

/**
 * Notes that the shop has refused a request. The next bag that is read has the last word: a browser may send a request twice,
 * and the shop then refuses the second one.
 */
export function noteRefusal({ before, lines, presses }: ChangeRequest, error: ShopifyError): void {
  const [line, ...others] = lines;
  for (const press of presses) {
    press.refusal = { error };
    press.goesAlone = others.length > 0;
  }
  if (others.length) return;
  // Of three quick presses on "+", the shop may allow two.
  const newest = line?.target.presses.findLast(isPending) ?? presses[0];
  const isWanted = !line || getQuantity(line.target) === line.quantity;
  if (newest && isWanted) newest.refusal = { error, lines: JSON.stringify(readLines(before)) };
}

/**
 * Compares what the shop has given with what it was asked for. If stock is short, that is the new target: who wants 5 and gets 3
 * has 3. The newest press is refused if it adds pieces and there are no more than before, or if it sets a quantity that stays as
 * it was.
 */
export function acceptShortage({ before, lines }: ChangeRequest, after: Cart, shortage: ShopifyError): void {
  for (const { quantity, target } of lines) {
    const pieces = countPieces(after, target);
    // If the shopper has pressed again since the request was sent, the next one has the new quantity.
    if (pieces === quantity || getQuantity(target) !== quantity || !isAwaited(target)) continue;
    // What an older request has brought meanwhile is no gain of this one.
    const gained = pieces - Math.max(countPieces(before, target), target.before ?? 0);
    const isAddition = target.presses.some(({ change }) => change.kind === 'add');
    const newest = target.presses.findLast(isPending);
    if (newest && (isAddition ? gained <= 0 : gained === 0)) {
      failPress(newest, shortage);
    } else if (shortage.userErrors.length && pieces < quantity) setQuantity(target, pieces);
  }
}

/** Notes that a request for some lines has ended. If no press waits for them, it has ended late. */
export function noteRequestEnd({ lines }: ChangeRequest): void {
  for (const { target } of lines) if (!isAwaited(target)) target.needsCheck = true;
}

/** Whether late requests have left lines to be compared with the bag. */
export const hasUncheckedLines = (): boolean => getTargets().some(({ needsCheck }) => needsCheck);

/** Whether a bag has too many pieces of a line, or lacks some of which the shopper was told that they are there. */
function isWrong(target: Target, cart: Cart): boolean {
  const missing = getQuantity(target) - countPieces(cart, target);
  return missing < 0 || (missing > 0 && !target.unanswered);
}

/** Finds the lines that a late request has changed. */
export function findTargetsToRepair(cart: Cart): Target[] {
  const unchecked = getTargets().filter(({ needsCheck, presses }) => needsCheck && !presses.length);
  for (const target of unchecked) target.needsCheck = isWrong(target, cart);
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
export function adoptBagAsTargets(cart: Cart): void {
  for (const target of getTargets()) {
    if (isAwaited(target)) continue;
    setQuantity(target, countPieces(cart, target));
    target.unanswered = undefined;
  }
}

/** Notes that a line has sold out: it must not be put back. */
export function noteSoldOut(line: BagLine): void {
  const target = getTarget(line, line.id);
  if (isAwaited(target)) return;
  setQuantity(target, 0);
  target.unanswered = undefined;
}
