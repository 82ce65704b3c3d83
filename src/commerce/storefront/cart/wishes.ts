import type { SuccessfulCartPayload } from '@framework/commerce-datasource/cart/cartPayload';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { ShopifyAPIError } from '@framework/commerce-datasource/records/ShopifyAPIError';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { type InTime, withPatience } from '@/core/changes/takeTurn';
import { ENTRY_CHECKOUT_TOKEN_KEY } from '@/core/constants';
import { logInfo } from '@/core/logging/console';
import { perSession, SessionOver } from '@/core/session/session';
import { getBagId } from './ownBag';
import { catchUp, type Shop } from './readBag';
import { type BagLine, isShortage, readLines, recallLines, tellMissedChange } from './rememberedBag';
import { type Answer, bring } from './requests';
import { ShopifyError } from './ShopifyError';
import { type Goods, sendLines } from './sendLines';

/** How many pieces of each line the shopper wants. Each press changes the number, and brings the bag there. */

type Cart = CartApiObjectFragment;

/** A press that adds pieces has a name. */
type Press = { name?: string; pieces: number; refusal?: ShopifyError; wish: Wish };

type Wish = {
  /** The line's name. */
  name: string;
  goods: Goods;
  /** The bag for which the number holds. */
  bagId?: string;
  /** How many pieces the line is to have; unknown until the bag is known. */
  number?: number;
  /** The pieces of the additions that wait. */
  added: number;
  /** How many presses wait for the number, and the last of them. */
  waiting: number;
  last?: Press;
  /** An addition of which nobody knows whether it was made. The next one of this name means the same pieces. */
  openAddition?: string;
  /** Whether the last press was told as done. */
  isDone?: boolean;
  /** A request has ended after its press: the next bag is compared with the number. */
  isDue?: boolean;
};

const getWishes = perSession(() => new Map<string, Wish>());

/** Names a line by what is in it. The value of a proof makes no difference: it is another one each time. */
const nameGoods = ({ attributes, merchandiseId }: Goods | BagLine): string =>
  JSON.stringify([
    merchandiseId,
    attributes.map(({ key, value }) => (key === ENTRY_CHECKOUT_TOKEN_KEY ? key : [key, value])),
  ]);

export const toGoods = ({ attributes, merchandiseId }: BagLine): Goods => ({
  attributes: attributes.map(({ key, value }) => ({ key, value: value ?? '' })),
  merchandiseId,
});

function getWish(goods: Goods, lineId?: string): Wish {
  const wishes = getWishes();
  const lines = recallLines().filter((line) => nameGoods(line) === nameGoods(goods));
  // In bags that were filled before, two lines may differ in nothing but their proofs: these have their ids as names.
  const name = lines.length > 1 ? (lineId ?? lines[0]?.id ?? '') : nameGoods(goods);
  const wish = Object.assign(wishes.get(name) ?? { added: 0, name, waiting: 0 }, { goods });
  wishes.set(name, wish);
  return wish;
}

const findLine = (lines: readonly BagLine[], { name }: Wish): BagLine | undefined =>
  lines.find((line) => line.id === name || nameGoods(line) === name);

const countPieces = (cart: Cart | undefined, wish: Wish): number =>
  (cart && findLine(readLines(cart), wish)?.quantity) ?? 0;

/** Whether the line has its number. In another bag, additions are counted anew. */
function isReached(wish: Wish, cart: Cart | undefined): boolean {
  const pieces = countPieces(cart, wish);
  if (wish.bagId !== cart?.id) Object.assign(wish, { bagId: cart?.id, number: undefined });
  wish.number ??= pieces + wish.added;
  return pieces === wish.number;
}

/** Whether nothing is left to mend: missing pieces are put back only if the last press was told as done. */
const isRight = (wish: Wish, cart: Cart | undefined): boolean =>
  isReached(wish, cart) || (!wish.isDone && countPieces(cart, wish) < (wish.number ?? 0));

type Work = {
  inTime: InTime;
  isMet: (wish: Wish, cart: Cart | undefined) => boolean;
  message: string;
  onRefusal?: (refusal: ShopifyError) => void;
};

/** Brings lines to their numbers, in requests of their own. */
function fulfil(
  shop: Shop,
  wishes: readonly Wish[],
  { inTime, isMet, message, onRefusal }: Work,
): Promise<Cart | undefined> {
  let before: Cart | undefined;
  const send = async (cart: Cart | undefined) => {
    before = cart;
    const missed = wishes.filter((wish) => !isMet(wish, cart));
    const lines = cart ? readLines(cart) : [];
    const toWanted = (wish: Wish) => ({ ...wish, line: findLine(lines, wish), quantity: wish.number ?? 0 });
    try {
      return await sendLines(shop, cart?.id, missed.map(toWanted));
    } finally {
      for (const wish of missed) wish.isDue = !wish.waiting;
    }
  };
  const onAnswer = ({ cart, warnings }: SuccessfulCartPayload, headers: Answer['headers']) => {
    const shortages = warnings.filter(isShortage);
    for (const wish of wishes) {
      // A new bag was made for this line.
      wish.bagId ??= cart.id;
      if (isReached(wish, cart)) continue;
      // The shopper wants another number by now, and sees this one until then.
      tellMissedChange();
      const pieces = countPieces(cart, wish);
      const hasGained = wish.added
        ? pieces > countPieces(before, wish)
        : pieces !== countPieces(before, wish);
      // What the shop gives becomes the number. Only a press that has gained nothing is refused.
      if (shortages.length) wish.number = hasGained ? pieces : pieces + wish.added;
      if (hasGained) continue;
      onRefusal?.(new ShopifyError(shortages, message, headers));
    }
  };
  return bring(shop, {
    inTime,
    isMet: (cart) => wishes.filter((wish) => !isMet(wish, cart)).length === 0,
    message,
    onAnswer,
    onRefusal,
    send,
  });
}

/** Notes that a press was not made, or that nobody knows. */
function endInVain({ name, pieces, wish }: Press, isKnown: boolean): void {
  const number = findLine(recallLines(), wish)?.quantity ?? 0;
  wish.isDone &&= isKnown;
  if (name === undefined) wish.number = isKnown ? number + wish.added : wish.number;
  else if (wish.waiting === 1 && (!isKnown || number === wish.number)) wish.openAddition = name;
  // A number that was set since is without these pieces.
  else if (wish.added >= pieces) {
    wish.added -= pieces;
    if (wish.number !== undefined) wish.number -= pieces;
  }
}

async function make(
  shop: Shop,
  presses: readonly Press[],
  work: Pick<Work, 'inTime' | 'message'>,
): Promise<Cart> {
  const wishes = [...new Set(presses.map(({ wish }) => wish))];
  for (const press of presses) Object.assign(press.wish, { last: press, waiting: press.wish.waiting + 1 });
  /** Of several presses, the last one is refused. */
  const onRefusal = (refusal: ShopifyError) => {
    for (const press of presses) {
      const { last = press } = press.wish;
      press.wish.last = undefined;
      last.refusal = refusal;
      endInVain(last, true);
    }
  };
  const isMet = (wish: Wish, cart: Cart | undefined) => {
    const refusal = presses.find((press) => press.refusal)?.refusal;
    if (refusal) throw refusal;
    return isReached(wish, cart);
  };
  try {
    const cart = await fulfil(shop, wishes, { ...work, isMet, onRefusal });
    if (!cart) throw new ShopifyAPIError(work.message);
    for (const { pieces, wish } of presses) {
      const added = Math.max(0, wish.added - pieces);
      Object.assign(wish, { added, isDone: true, openAddition: undefined });
    }
    return cart;
  } catch (error) {
    for (const press of presses) if (!press.refusal) endInVain(press, !(error instanceof NoAnswer));
    throw error;
  } finally {
    for (const { wish } of presses) wish.waiting -= 1;
  }
}

export type Addition = Goods & { name: string; quantity: number };

/** Puts pieces into the bag, or into a new one. */
export function addPieces(shop: Shop, additions: readonly Addition[], inTime: InTime): Promise<Cart> {
  const presses = additions.map(({ name, quantity: pieces, ...goods }) => {
    const wish = getWish(goods);
    const isSame = !wish.waiting && wish.openAddition === name;
    // The line is counted anew, unless what has landed late is just being taken out again.
    const isCounted = wish.waiting > 0 || isSame || (wish.isDue && wish.isDone);
    if (!isCounted) Object.assign(wish, { added: 0, number: undefined });
    if (!isSame) {
      wish.added += pieces;
      if (wish.number !== undefined) wish.number += pieces;
    }
    return { name, pieces, wish };
  });
  return make(shop, presses, { inTime, message: 'Unable to add to existing cart' });
}

const QUANTITY_REFUSED = 'Unable to update cart item quantity';

/** Sets the number of pieces in a line. */
export async function setPieces(shop: Shop, lineId: string, quantity: number, inTime: InTime): Promise<Cart> {
  const bagId = await getBagId();
  const line = recallLines().find(({ id }) => id === lineId);
  if (bagId && line) {
    const wish = getWish(toGoods(line), lineId);
    Object.assign(wish, { added: 0, bagId, number: quantity, openAddition: undefined });
    return make(shop, [{ pieces: 0, wish }], { inTime, message: QUANTITY_REFUSED });
  }
  // A line that has left the bag needs no removal.
  const cart = quantity ? undefined : await inTime(catchUp(shop));
  if (!cart) throw new ShopifyAPIError(QUANTITY_REFUSED);
  return cart;
}

/** Compares the bag with the numbers of lines whose requests have ended after their presses, and mends it. */
export async function mendBag(shop: Shop, cart: Cart): Promise<Cart> {
  const due = [...getWishes().values()].filter(({ isDue, waiting }) => isDue && !waiting);
  if (!due.length) return cart;
  const work = { isMet: isRight, message: QUANTITY_REFUSED };
  try {
    const mended = await withPatience((inTime) => fulfil(shop, due, { ...work, inTime }));
    // Until then, whoever reads the bag waits for the same numbers.
    for (const wish of due) wish.isDue = false;
    return mended ?? cart;
  } catch (error) {
    if (error instanceof SessionOver) throw error;
    logInfo(error);
    // The next answer with the bag leads here again.
    for (const wish of due) wish.isDue = error instanceof NoAnswer;
    return cart;
  }
}

/** Makes what the shopper sees as the checkout opens the number of each line: what comes later is taken out again. */
export function confirmBag(cart: Cart): void {
  for (const wish of getWishes().values()) {
    if (!wish.waiting) Object.assign(wish, { number: countPieces(cart, wish), openAddition: undefined });
  }
}
