import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { AttributeInput } from '@framework/storefront-api/schema.generated';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { ENTRY_CHECKOUT_TOKEN_KEY } from '@/core/constants';
import { perSession } from '@/core/session/session';
import { type BagLine, noteMissedChange, readLines, recallLines, tellMissedChange } from './rememberedBag';
import { ShopifyError } from './ShopifyError';

/** How many pieces of each line the shopper wants. Each press changes the number, and `bring` brings the bag there. */

type Cart = CartApiObjectFragment;

export type Press = {
  /** Gives the line's number after this press. */
  change: (before: number) => number;
  /** Only additions have one. */
  name?: string;
  refusal?: ShopifyError;
  wish: Wish;
};

/** The contents of a line. */
export type Goods = { attributes: AttributeInput[]; merchandiseId: string };

export type Wish = {
  /** The line's name. */
  name: string;
  goods: Goods;
  /** The bag for which the number holds. */
  bagId?: string;
  /** The line's number before the presses that wait; unknown until the bag is known. */
  before?: number;
  /** The number in the last request; nothing until one was sent for the presses that wait. */
  asked?: number;
  presses: readonly Press[];
  /** An addition of which nobody knows whether it was made. The next one of this name means the same pieces. */
  open?: Pick<Wish, 'before'> & { name: string };
  /** Whether the last press was told as done. */
  isDone?: boolean;
  /** A request has ended after its press: the next reading is compared with the number. */
  isDue?: boolean;
};

/** How many pieces the line is to have. */
export const getNumber = ({ before = 0, presses }: Pick<Wish, 'before' | 'presses'>): number =>
  presses.reduce((number, { change }) => change(number), before);

const getWishes = perSession(() => new Map<string, Wish>());

/** Names a line by what is in it. The value of a proof makes no difference: it is another one each time. */
const nameGoods = ({ attributes, merchandiseId }: Goods): string =>
  JSON.stringify([
    merchandiseId,
    attributes.map(({ key, value }) => (key === ENTRY_CHECKOUT_TOKEN_KEY ? key : [key, value])),
  ]);

export function getWish({ attributes, merchandiseId }: Goods, lineId?: string): Wish {
  const goods = { attributes, merchandiseId };
  const wishes = getWishes();
  const lines = recallLines().filter((line) => nameGoods(line) === nameGoods(goods));
  // In bags that were filled before, two lines may differ in nothing but their proofs: these have their ids as names.
  const name = lines.length > 1 ? (lineId ?? lines[0]?.id ?? '') : nameGoods(goods);
  const wish = Object.assign(wishes.get(name) ?? { name, presses: [] }, { goods });
  wishes.set(name, wish);
  return wish;
}

export const findLine = (cart: Cart | undefined, { name }: Wish): BagLine | undefined =>
  cart && readLines(cart).find((line) => line.id === name || nameGoods(line) === name);

const countPieces = (cart: Cart | undefined, wish: Wish): number => findLine(cart, wish)?.quantity ?? 0;

/** Whether the line has its number. In another bag, additions are counted anew, and a number that was set doesn't hold. */
export function isReached(wish: Wish, cart: Cart | undefined): boolean {
  if (wish.bagId !== cart?.id) {
    const presses = wish.presses.filter(({ name }) => name !== undefined);
    Object.assign(wish, { bagId: cart?.id, before: undefined, presses });
  }
  const pieces = countPieces(cart, wish);
  wish.before ??= pieces;
  return pieces === getNumber(wish);
}

/** Chooses lines for the next request, which either adds, removes or changes them. */
export function chooseNext(wishes: readonly Wish[], cart: Cart | undefined): readonly Wish[] {
  const unmet = wishes.filter((wish) => !isReached(wish, cart));
  const toKind = (wish?: Wish) => wish && findLine(cart, wish) && getNumber(wish) > 0;
  const chosen = unmet.filter((wish) => toKind(wish) === toKind(unmet[0]));
  for (const wish of unmet) wish.asked = chosen.includes(wish) ? getNumber(wish) : undefined;
  return chosen;
}

/** Adds a press to those that wait for the line's number. */
export function enter(press: Press): Press {
  const { name, wish } = press;
  // The line is counted anew, unless what has landed late is just being taken out again.
  const isCounted = wish.presses.length > 0 || (wish.isDue && wish.isDone);
  if (wish.open && wish.open.name === name) wish.before = wish.open.before;
  else if (!isCounted) Object.assign(wish, { asked: undefined, before: undefined });
  Object.assign(wish, { open: undefined, presses: [...wish.presses, press] });
  return press;
}

/** Ends a press. The line's number keeps what the press and older ones have changed, or goes back by this press. */
export function end(press: Press, isKept: boolean): void {
  const { wish } = press;
  const { before, presses } = wish;
  const next = presses.indexOf(press) + 1;
  if (isKept && before !== undefined) {
    wish.before = getNumber({ before, presses: presses.slice(0, next) });
    wish.presses = presses.slice(next);
  } else wish.presses = presses.filter((other) => other !== press);
}

/** Ends a press that has failed. If it may have been made, alone or beside a refused one, nothing more is added for it. */
export function giveUp(press: Press, error: unknown): void {
  const { change, name, refusal, wish } = press;
  const { before = 0, presses } = wish;
  const mayBeMade = error instanceof NoAnswer || error instanceof ShopifyError;
  const isOnly = mayBeMade && presses.every((other) => other === press);
  if (refusal) return;
  // Taking out late pieces leaves the number as it was told.
  if (mayBeMade) wish.isDone &&= change(before) === before;
  // If the shop has given what it has, the press has ended before, and the same addition asks for nothing more.
  const start = presses.length ? wish.before : 2 * before - change(before);
  if (name !== undefined && isOnly) wish.open = { before: start, name };
  // The next reading leads to the mend again.
  wish.isDue ||= change === keepNumber;
  end(press, isOnly || (mayBeMade && change(before) < before));
}

/** Of several presses for a line, the last one is refused. */
export function refuseLast(wishes: readonly Wish[], refusal: ShopifyError): void {
  const refused = wishes.flatMap(({ presses }) => presses.slice(-1));
  if (!refused.length) throw refusal;
  for (const press of refused) {
    press.refusal = refusal;
    end(press, false);
  }
}

/** Compares a line with the bag before and after a request. Only a press that has gained nothing is refused. */
export function takeIn(wish: Wish, before: Cart | undefined, cart: Cart, shortage: ShopifyError): void {
  if (isReached(wish, cart)) return;
  // The shopper wants another number by now, and sees this one until then.
  tellMissedChange();
  if (getNumber(wish) !== wish.asked) return;
  const pieces = countPieces(cart, wish);
  // An older request may have changed the line meanwhile.
  const gained = pieces - Math.max(countPieces(before, wish), wish.before ?? 0);
  const isAddition = wish.presses.some(({ name }) => name !== undefined);
  if (isAddition ? gained <= 0 : !gained) refuseLast([wish], shortage);
  // The number becomes what the shop gives.
  else if (shortage.userErrors.length && pieces < getNumber(wish)) {
    Object.assign(wish, { before: pieces, presses: [] });
  }
}

/** Whether some lines are to be mended. */
export const hasDue = (): boolean => [...getWishes().values()].some(({ isDue }) => isDue);

/** The press of nobody, which mends a line. */
const keepNumber = (number: number): number => number;

/** Whether no shopper's press waits for a line. */
const isIdle = ({ presses }: Wish): boolean => presses.every(({ change }) => change === keepNumber);

/**
 * Follows a change in another tab. For what was changed there, no older number of this one counts: the next reading gives
 * these lines theirs. Only a press whose request may have been made keeps its number.
 */
export function followOtherTab(variantIds: readonly string[]): void {
  for (const wish of getWishes().values()) {
    const isOlder = isIdle(wish) || wish.asked === undefined;
    if (isOlder && variantIds.includes(wish.goods.merchandiseId)) wish.before = undefined;
  }
  noteMissedChange();
}

/**
 * Finds the lines that a request has changed after its press, and enters a press for each. What is too much is taken out, but
 * what is missing is put back only if the last press was told as done.
 */
export const enterMends = (cart: Cart): Press[] =>
  [...getWishes().values()].filter(isIdle).flatMap((wish) => {
    // Also gives the number that was read to a line that has none.
    const isMissed = !isReached(wish, cart);
    if (!wish.isDue) return [];
    wish.isDue = isMissed && (wish.isDone || countPieces(cart, wish) > getNumber(wish));
    if (!wish.isDue) return [];
    const press = { change: keepNumber, wish };
    // Until then, whoever reads the bag waits for the same number.
    wish.presses = [...wish.presses, press];
    return press;
  });

/** Makes what the shopper sees as the checkout opens the number of each line: what comes later is taken out again. */
export function confirmBag(cart: Cart): void {
  for (const wish of getWishes().values()) {
    if (!wish.presses.length) Object.assign(wish, { before: countPieces(cart, wish), open: undefined });
  }
}
