import type { SuccessfulCartPayload } from '@framework/commerce-datasource/cart/cartPayload';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { ShopifyAPIError } from '@framework/commerce-datasource/records/ShopifyAPIError';
import type { AttributeInput } from '@framework/storefront-api/schema.generated';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { type InTime, withPatience } from '@/core/changes/takeTurn';
import { ENTRY_CHECKOUT_TOKEN_KEY } from '@/core/constants';
import { logInfo } from '@/core/logging/console';
import { perSession, SessionOver } from '@/core/session/session';
import { getBagId } from './ownBag';
import type { Shop } from './readBag';
import { type BagLine, hasAttributes, isShortage, readLines, recallLines } from './rememberedBag';
import { type Answer, bring } from './requests';
import { ShopifyError } from './ShopifyError';
import { sendLines } from './sendLines';
import { holdTab } from './tabTurn';

/** How many pieces of each line the shopper wants. Each press changes the number, and brings the bag there. */

type Cart = CartApiObjectFragment;

export type Press = {
  /** Gives the line's number after this press. */
  change: (before: number) => number;
  /**
   * Names an addition. After "There is no answer", the one of the same name means the same pieces, until another press has
   * changed the line.
   */
  name?: string;
  /** The press has ended with "There is no answer": it may still be made, but the app does nothing more for it. */
  isGivenUp?: boolean;
  /** Called once the bag has the number. */
  onMade?: () => void;
  end?: { refusal?: unknown };
};

/** A line that pieces are put into. */
export type Goods = { attributes: AttributeInput[]; merchandiseId: string };

type Wish = {
  /** The line's name. */
  name: string;
  goods?: Goods;
  /** The bag for which the number holds. */
  bagId?: string;
  /** The line's number before the open presses. */
  before?: number;
  presses: readonly Press[];
  /** How many requests for this line are on their way. */
  underWay: number;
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

/** In bags that were filled before, two lines may differ in nothing but their proofs: these have their ids as names. */
function nameLine(lines: readonly BagLine[], line: BagLine): string {
  const name = nameGoods(line);
  return lines.some((other) => other !== line && nameGoods(other) === name) ? line.id : name;
}

const findLine = (cart: Cart | undefined, { name }: Wish): BagLine | undefined =>
  cart && readLines(cart).find((line) => line.id === name || nameGoods(line) === name);

const countPieces = (cart: Cart | undefined, wish: Wish): number => findLine(cart, wish)?.quantity ?? 0;

const isWaiting = ({ isGivenUp }: Press): boolean => !isGivenUp;

/** The fewest and the most pieces that the line may have. They differ if a press has had no answer. */
function getRange({ before = 0, presses }: Wish): readonly [number, number] {
  const count = (some: readonly Press[]) => some.reduce((number, { change }) => change(number), before);
  const waiting = presses.filter(isWaiting);
  const [without, withAll] = [count(waiting), count(presses)];
  // Nothing is added for a press that was told "There is no answer".
  const least = waiting.length || !presses.length ? Math.min(without, withAll) : 0;
  return [least, Math.max(without, withAll)];
}

/** Ends the presses that wait, and keeps what the line has now as its number. */
function settle(wish: Wish, number: number, end: (press: Press) => Press['end'] = () => ({})): void {
  for (const press of wish.presses.filter(isWaiting)) {
    press.end = end(press);
    if (!press.end?.refusal) press.onMade?.();
  }
  Object.assign(wish, { before: number, presses: [] });
}

const QUANTITY_REFUSED = 'Unable to update cart item quantity';

/** In another bag, additions are counted anew. A number that was set belongs to its bag. */
function moveTo(wish: Wish, bagId: string | undefined): void {
  const isAddition = ({ name }: Press) => name !== undefined;
  for (const press of wish.presses) {
    if (!isAddition(press)) press.end = { refusal: new ShopifyAPIError(QUANTITY_REFUSED) };
  }
  Object.assign(wish, { bagId, before: undefined, presses: wish.presses.filter(isAddition) });
}

/** Whether the line has its number. */
function isReached(wish: Wish, cart: Cart | undefined): boolean {
  if (wish.bagId !== cart?.id) moveTo(wish, cart?.id);
  const number = countPieces(cart, wish);
  wish.before ??= number;
  const [least, most] = getRange(wish);
  if (number < least || number > most) return false;
  if (wish.presses.some(isWaiting)) settle(wish, number);
  return true;
}

/** What the shop gives becomes the number if it has less. Only a press that has gained nothing is refused. */
function acceptShortage(wish: Wish, cart: Cart, refusal: ShopifyError): void {
  const now = countPieces(cart, wish);
  let number = wish.before ?? 0;
  settle(wish, now, ({ change, name }) => {
    const hasGained = name === undefined ? now !== wish.before : now > number;
    number = change(number);
    return hasGained ? {} : { refusal };
  });
}

type Work = { inTime: InTime; message: string };

/** Brings lines to their numbers, in requests of their own. Without presses, it only mends what has come late. */
async function fulfil(
  shop: Shop,
  wishes: readonly Wish[],
  presses: readonly Press[],
  { inTime, message }: Work,
): Promise<Cart | undefined> {
  let before: Cart | undefined;
  const hasEnded = () => presses.length > 0 && presses.every(({ end }) => end);
  const isMet = (cart: Cart | undefined) => {
    const isAllReached = wishes.map((wish) => isReached(wish, cart)).every(Boolean);
    return hasEnded() || isAllReached;
  };
  const send = async (cart: Cart | undefined) => {
    before = cart;
    const missed = wishes.filter((wish) => !isReached(wish, cart));
    for (const wish of missed) wish.underWay += 1;
    try {
      const wanted = missed.map((wish) => {
        const line = findLine(cart, wish);
        const [least, most] = getRange(wish);
        if (!line && !wish.goods) throw new ShopifyAPIError(message);
        const { attributes = [], merchandiseId = '' } = wish.goods ?? {};
        const isNew = !line || !hasAttributes(line, attributes);
        return {
          ...(isNew && { attributes }),
          line,
          merchandiseId,
          quantity: (line?.quantity ?? 0) < least ? least : most,
        };
      });
      return await sendLines(shop, cart?.id, wanted);
    } finally {
      for (const wish of missed) {
        wish.underWay -= 1;
        wish.isDue = !wish.presses.some(isWaiting);
      }
    }
  };
  const onAnswer = ({ cart, warnings }: SuccessfulCartPayload, headers: Answer['headers']) => {
    const shortages = warnings.filter(isShortage);
    for (const wish of wishes) {
      // A new bag was made for this line.
      if (!wish.bagId) wish.bagId = cart.id;
      if (isReached(wish, cart)) continue;
      if (shortages.length) acceptShortage(wish, cart, new ShopifyError(shortages, message, headers));
      else if (countPieces(before, wish) === countPieces(cart, wish)) {
        throw new Error('Item count unchanged after adding product to cart.');
      }
    }
  };
  /** The last press is refused, and takes its pieces off the number, unless the line has changed meanwhile. */
  const refuse = (refusal: unknown, cart: Cart | undefined) => {
    for (const wish of wishes) {
      if (cart && countPieces(before, wish) !== countPieces(cart, wish)) continue;
      const last = wish.presses.findLast(isWaiting);
      if (last) last.end = { refusal };
      wish.presses = wish.presses.filter((press) => press !== last);
    }
  };
  return bring(shop, { hasEnded, inTime, isMet, message, onAnswer, send, ...(presses.length && { refuse }) });
}

/** Adds a press to the line's others, or gives the former one of which it means the same pieces. */
function enter(wish: Wish, press: Press): Press {
  const former = wish.presses.find(({ isGivenUp, name }) => isGivenUp && name && name === press.name);
  if (former) {
    former.isGivenUp = false;
    return former;
  }
  const waiting = wish.presses.filter(isWaiting);
  // Nobody knows what has become of earlier presses, so the line is counted anew.
  if (!waiting.length) wish.before = undefined;
  wish.presses = [...waiting, press];
  return press;
}

function getWish(name: string, goods?: Goods): Wish {
  const wishes = getWishes();
  const wish = wishes.get(name) ?? { name, presses: [], underWay: 0 };
  wishes.set(name, wish);
  return Object.assign(wish, { goods });
}

/** Forgets a line of which nobody wants or awaits anything any more. */
function forgetIdle({ isDue, name, presses, underWay }: Wish): void {
  if (!isDue && !presses.length && !underWay) getWishes().delete(name);
}

function leave(wish: Wish, press: Press, isUnknown: boolean): void {
  if (isUnknown) press.isGivenUp = true;
  else wish.presses = wish.presses.filter((other) => other !== press);
  forgetIdle(wish);
}

type Made = { cart?: Cart; refusals: unknown[] };

/** Makes presses of lines, which all end together, and gives the refusal of each. */
async function make(shop: Shop, entries: readonly (readonly [Wish, Press])[], work: Work): Promise<Made> {
  const own = entries.map(([wish, press]) => [wish, enter(wish, press)] as const);
  const tab = holdTab();
  let isUnknown = false;
  try {
    await work.inTime(tab.granted);
    const wishes = [...new Set(own.map(([wish]) => wish))];
    const presses = own.map(([, press]) => press);
    const cart = await fulfil(shop, wishes, presses, work);
    return { cart, refusals: presses.map(({ end }) => end?.refusal) };
  } catch (error) {
    isUnknown = error instanceof NoAnswer;
    throw error;
  } finally {
    tab.letGo();
    for (const [wish, press] of own) leave(wish, press, isUnknown);
  }
}

export function requireMade({ cart, refusals }: Made): Cart {
  const refusal = refusals.find(Boolean);
  if (!cart || refusal) throw refusal ?? new ShopifyAPIError(QUANTITY_REFUSED);
  return cart;
}

export type Addition = Goods & Pick<Press, 'onMade'> & { name: string; quantity: number };

/** Puts pieces into the bag, or into a new one. Gives the refusal of each addition. */
export const addPieces = (shop: Shop, additions: readonly Addition[], inTime: InTime): Promise<Made> => {
  const lines = recallLines();
  const entries = additions.map(({ name, onMade, quantity, ...goods }) => {
    const known = lines.find((line) => nameGoods(line) === nameGoods(goods));
    const wish = getWish(known ? nameLine(lines, known) : nameGoods(goods), goods);
    return [wish, { change: (before: number) => before + quantity, name, onMade }] as const;
  });
  return make(shop, entries, { inTime, message: 'Unable to add to existing cart' });
};

/** Sets the number of pieces in a line. */
export async function setPieces(shop: Shop, lineId: string, quantity: number, inTime: InTime): Promise<Cart> {
  const bagId = await getBagId();
  if (!bagId) throw new ShopifyAPIError(QUANTITY_REFUSED);
  const lines = recallLines();
  const line = lines.find(({ id }) => id === lineId);
  const wish = getWish(line ? nameLine(lines, line) : lineId, line && toGoods(line));
  if (!wish.presses.some(isWaiting)) wish.bagId = bagId;
  const press = { change: () => quantity };
  return requireMade(await make(shop, [[wish, press]], { inTime, message: QUANTITY_REFUSED }));
}

/** Compares the bag with the numbers of lines whose requests have ended after their presses, and mends it. */
export async function mendBag(shop: Shop, cart: Cart): Promise<Cart> {
  const wishes = [...getWishes().values()];
  const due = wishes.filter(({ isDue, presses }) => isDue && !presses.some(isWaiting));
  if (!due.length) return cart;
  for (const wish of due) wish.isDue = false;
  const mend = (inTime: InTime) => fulfil(shop, due, [], { inTime, message: QUANTITY_REFUSED });
  try {
    return (await withPatience(mend)) ?? cart;
  } catch (error) {
    if (error instanceof SessionOver) throw error;
    logInfo(error);
    // The next answer with the bag leads here again.
    if (error instanceof NoAnswer) for (const wish of due) wish.isDue = true;
    return cart;
  } finally {
    due.forEach(forgetIdle);
  }
}

/** Makes what the shopper sees as the checkout opens the number of each line: what comes later is taken out again. */
export function confirmBag(cart: Cart): void {
  for (const wish of getWishes().values()) settle(wish, countPieces(cart, wish));
}
