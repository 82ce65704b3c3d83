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
import { type BagLine, isShortage, readLines, recallBag, recallLines } from './rememberedBag';
import { type Answer, bring } from './requests';
import { ShopifyError } from './ShopifyError';
import { type Goods, sendLines } from './sendLines';

/** How many pieces of each line the shopper wants. Each press changes the number, and brings the bag there. */

type Cart = CartApiObjectFragment;

type Press = {
  /** Gives the line's number after this press. */
  change: (before: number) => number;
  /** Names an addition. After "There is no answer", the next one of the same name means the same pieces. */
  name?: string;
  /** Called once the bag has the number. */
  onMade?: () => void;
  /** The press was told "There is no answer": it may still be made, but the app does nothing more for it. */
  isGivenUp?: boolean;
  end?: { cart: Cart | undefined; refusal?: unknown };
};

type Wish = {
  /** The line's name. */
  name: string;
  goods: Goods;
  /** The bag for which the number holds. */
  bagId?: string;
  /** The line's number before the presses. */
  before?: number;
  presses: readonly Press[];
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

function getWish(goods: Goods, line?: BagLine): Wish {
  const wishes = getWishes();
  // In bags that were filled before, two lines may differ in nothing but their proofs: these have their ids as names.
  const isSame = (other: BagLine) => nameGoods(other) === nameGoods(goods);
  const name = line && recallLines().filter(isSame).length > 1 ? line.id : nameGoods(goods);
  const wish = Object.assign(wishes.get(name) ?? { name, presses: [] }, { goods });
  wishes.set(name, wish);
  return wish;
}

const findLine = (cart: Cart | undefined, { name }: Wish): BagLine | undefined =>
  cart && readLines(cart).find((line) => line.id === name || nameGoods(line) === name);

const countPieces = (cart: Cart | undefined, wish: Wish): number => findLine(cart, wish)?.quantity ?? 0;

const isWaiting = ({ isGivenUp }: Press): boolean => !isGivenUp;

/** The fewest and the most pieces that the line may have. They differ if a press has had no answer. */
function getRange({ before = 0, presses }: Wish): readonly [number, number] {
  const count = (some: readonly Press[]) => some.reduce((number, { change }) => change(number), before);
  const waiting = presses.filter(isWaiting);
  const numbers = [count(waiting), count(presses)];
  // Nothing is added for a press that was told "There is no answer".
  return [waiting.length || !presses.length ? Math.min(...numbers) : 0, Math.max(...numbers)];
}

/** Ends the presses that wait, and keeps what the line has now as its number. */
function settle(
  wish: Wish,
  cart: Cart | undefined,
  findRefusal: (press: Press) => unknown = () => undefined,
): void {
  for (const press of wish.presses.filter(isWaiting)) {
    press.end = { cart, refusal: findRefusal(press) };
    if (!press.end.refusal) press.onMade?.();
  }
  Object.assign(wish, { before: countPieces(cart, wish), presses: [] });
}

const QUANTITY_REFUSED = 'Unable to update cart item quantity';

/** In another bag, additions are counted anew. A number that was set belongs to its bag. */
function moveTo(wish: Wish, cart: Cart | undefined): void {
  const isAddition = ({ name }: Press) => name !== undefined;
  for (const press of wish.presses) {
    if (!isAddition(press)) press.end = { cart, refusal: new ShopifyAPIError(QUANTITY_REFUSED) };
  }
  Object.assign(wish, { bagId: cart?.id, before: undefined, presses: wish.presses.filter(isAddition) });
}

/** Whether the line has its number. Then its presses end. */
function isReached(wish: Wish, cart: Cart | undefined): boolean {
  if (wish.bagId !== cart?.id) moveTo(wish, cart);
  const number = countPieces(cart, wish);
  wish.before ??= number;
  const [least, most] = getRange(wish);
  if (number < least || number > most) return false;
  if (wish.presses.some(isWaiting)) settle(wish, cart);
  return true;
}

/** What the shop gives becomes the number if it has less. Only a press that has gained nothing is refused. */
function acceptShortage(wish: Wish, cart: Cart, refusal: ShopifyError): void {
  const now = countPieces(cart, wish);
  const { before = 0 } = wish;
  let number = before;
  settle(wish, cart, ({ change, name }) => {
    const hasGained = name === undefined ? now !== before : now > number;
    number = change(number);
    return hasGained ? undefined : refusal;
  });
}

/** Sends what lines lack of their numbers, or have too many. */
async function sendNumbers(shop: Shop, wishes: readonly Wish[], cart: Cart | undefined): Promise<Answer> {
  const missed = wishes.filter((wish) => !isReached(wish, cart));
  const wanted = missed.map((wish) => {
    const line = findLine(cart, wish);
    const [least, most] = getRange(wish);
    return { goods: wish.goods, line, quantity: countPieces(cart, wish) < least ? least : most };
  });
  try {
    return await sendLines(shop, cart?.id, wanted);
  } finally {
    for (const wish of missed) wish.isDue = !wish.presses.some(isWaiting);
  }
}

type Work = { inTime: InTime; message: string };

/** Brings lines to their numbers until these presses have ended. Without any, it mends what has come late. */
async function fulfil(
  shop: Shop,
  wishes: readonly Wish[],
  presses: readonly Press[],
  { inTime, message }: Work,
): Promise<void> {
  let before: Cart | undefined;
  const hasEnded = () => presses.length > 0 && presses.every(({ end }) => end);
  const hasChanged = (wish: Wish, cart: Cart | undefined) =>
    cart !== undefined && countPieces(before, wish) !== countPieces(cart, wish);
  const onAnswer = ({ cart, warnings }: SuccessfulCartPayload, headers: Answer['headers']) => {
    const shortages = warnings.filter(isShortage);
    for (const wish of wishes) {
      // A new bag was made for this line.
      wish.bagId ??= cart.id;
      if (isReached(wish, cart)) continue;
      if (shortages.length) acceptShortage(wish, cart, new ShopifyError(shortages, message, headers));
      else if (!hasChanged(wish, cart)) throw new Error('Item count unchanged after adding product to cart.');
    }
  };
  /** The last press is refused, and takes its pieces off the number, unless the line has changed meanwhile. */
  const refuse = (refusal: unknown, cart: Cart | undefined) => {
    for (const wish of wishes.filter((wish) => !hasChanged(wish, cart))) {
      const last = wish.presses.findLast(isWaiting);
      if (last) last.end = { cart, refusal };
      wish.presses = wish.presses.filter((press) => press !== last);
    }
  };
  await bring(shop, {
    hasEnded,
    inTime,
    isMet: (cart) => wishes.map((wish) => isReached(wish, cart)).every(Boolean) || hasEnded(),
    message,
    onAnswer,
    send(cart) {
      before = cart;
      return sendNumbers(shop, wishes, cart);
    },
    ...(presses.length && { refuse }),
  });
}

/** Adds a press to the line's others, or gives the former one of which it means the same pieces. */
function enter(wish: Wish, press: Press): Press {
  const former = wish.presses.find(({ isGivenUp, name }) => isGivenUp && name && name === press.name);
  if (former) return Object.assign(former, { isGivenUp: false });
  const waiting = wish.presses.filter(isWaiting);
  // Nobody knows what has become of earlier presses, so the line is counted anew.
  if (!waiting.length) wish.before = undefined;
  wish.presses = [...waiting, press];
  return press;
}

/** Makes presses, each of a line, and gives their ends. */
async function make(shop: Shop, entries: readonly (readonly [Wish, Press])[], work: Work) {
  const own = entries.map(([wish, press]) => ({ press: enter(wish, press), wish }));
  const presses = own.map(({ press }) => press);
  try {
    await fulfil(shop, [...new Set(own.map(({ wish }) => wish))], presses, work);
    return presses.map(({ end }) => end);
  } catch (error) {
    for (const { press, wish } of own) {
      if (error instanceof NoAnswer) press.isGivenUp = true;
      else wish.presses = wish.presses.filter((other) => other !== press);
    }
    throw error;
  }
}

/** Gives the bag after a press, or fails with its refusal. */
export function requireMade([end]: readonly Press['end'][]): Cart {
  if (!end?.cart || end.refusal) throw end?.refusal ?? new ShopifyAPIError(QUANTITY_REFUSED);
  return recallBag(end.cart.id) ?? end.cart;
}

export type Addition = Goods & Pick<Press, 'onMade'> & { name: string; quantity: number };

/** Puts pieces into the bag, or into a new one. */
export const addPieces = (shop: Shop, additions: readonly Addition[], inTime: InTime) => {
  const entries = additions.map(({ name, onMade, quantity, ...goods }) => {
    const known = recallLines().find((line) => nameGoods(line) === nameGoods(goods));
    const change = (before: number) => before + quantity;
    return [getWish(goods, known), { change, name, onMade }] as const;
  });
  return make(shop, entries, { inTime, message: 'Unable to add to existing cart' });
};

/** Sets the number of pieces in a line. */
export async function setPieces(shop: Shop, lineId: string, quantity: number, inTime: InTime): Promise<Cart> {
  const bagId = await getBagId();
  const line = recallLines().find(({ id }) => id === lineId);
  if (bagId && line) {
    const wish = getWish(toGoods(line), line);
    if (!wish.presses.some(isWaiting)) wish.bagId = bagId;
    const press = { change: () => quantity };
    return requireMade(await make(shop, [[wish, press]], { inTime, message: QUANTITY_REFUSED }));
  }
  // A line that has left the bag needs no removal.
  const cart = quantity ? undefined : await inTime(catchUp(shop));
  if (!cart) throw new ShopifyAPIError(QUANTITY_REFUSED);
  return cart;
}

/** Compares the bag with the numbers of lines whose requests have ended after their presses, and mends it. */
export async function mendBag(shop: Shop, cart: Cart): Promise<Cart> {
  const due = [...getWishes().values()].filter(({ isDue, presses }) => isDue && !presses.some(isWaiting));
  if (!due.length) return cart;
  for (const wish of due) wish.isDue = false;
  try {
    await withPatience((inTime) => fulfil(shop, due, [], { inTime, message: QUANTITY_REFUSED }));
    return (await catchUp(shop)) ?? cart;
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
  for (const wish of getWishes().values()) if (!wish.presses.some(isWaiting)) settle(wish, cart);
}
