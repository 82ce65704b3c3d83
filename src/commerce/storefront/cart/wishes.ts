import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { ShopifyAPIError } from '@framework/commerce-datasource/records/ShopifyAPIError';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { ENTRY_CHECKOUT_TOKEN_KEY } from '@/core/constants';
import { logInfo } from '@/core/logging/console';
import { perSession, SessionOver } from '@/core/session/session';
import { getBagId } from './ownBag';
import type { Shop } from './readBag';
import {
  type BagLine,
  isShortage,
  noteSeen,
  readLines,
  recallLines,
  tellMissedChange,
} from './rememberedBag';
import { bring } from './requests';
import { ShopifyError } from './ShopifyError';
import { type Goods, sendLines } from './sendLines';

/** How many pieces of each line the shopper wants. Each press changes the number, and brings the bag there. */

type Cart = CartApiObjectFragment;

type Press = {
  /** Gives the line's number after this press. */
  change: (before: number) => number;
  /** Only additions have one. */
  name?: string;
  refusal?: ShopifyError;
  wish: Wish;
};

type Wish = {
  /** The line's name. */
  name: string;
  goods: Goods;
  /** The bag for which the number holds. */
  bagId?: string;
  /** The line's number before the presses that wait; unknown until the bag is known. */
  before?: number;
  presses: readonly Press[];
  /** An addition of which nobody knows whether it was made. The next one of this name means the same pieces. */
  open?: Pick<Wish, 'before'> & { name: string };
  /** Whether the last press was told as done. */
  isDone?: boolean;
  /** A request has ended after its press: the next reading is compared with the number. */
  isDue?: boolean;
};

/** How many pieces the line is to have. */
const getNumber = ({ before = 0, presses }: Pick<Wish, 'before' | 'presses'>): number =>
  presses.reduce((number, { change }) => change(number), before);

const getWishes = perSession(() => new Map<string, Wish>());

/** Names a line by what is in it. The value of a proof makes no difference: it is another one each time. */
const nameGoods = ({ attributes, merchandiseId }: Goods | BagLine): string =>
  JSON.stringify([
    merchandiseId,
    attributes.map(({ key, value }) => (key === ENTRY_CHECKOUT_TOKEN_KEY ? key : [key, value])),
  ]);

export const toGoods = ({
  attributes,
  merchandiseId,
}: Pick<BagLine, 'attributes' | 'merchandiseId'>): Goods => ({
  attributes: attributes.map(({ key, value }) => ({ key, value: value ?? '' })),
  merchandiseId,
});

function getWish(goods: Goods, lineId?: string): Wish {
  const wishes = getWishes();
  const lines = recallLines().filter((line) => nameGoods(line) === nameGoods(goods));
  // In bags that were filled before, two lines may differ in nothing but their proofs: these have their ids as names.
  const name = lines.length > 1 ? (lineId ?? lines[0]?.id ?? '') : nameGoods(goods);
  const wish = Object.assign(wishes.get(name) ?? { name, presses: [] }, { goods });
  wishes.set(name, wish);
  return wish;
}

const findLine = (cart: Cart | undefined, { name }: Wish): BagLine | undefined =>
  cart && readLines(cart).find((line) => line.id === name || nameGoods(line) === name);

const countPieces = (cart: Cart | undefined, wish: Wish): number => findLine(cart, wish)?.quantity ?? 0;

/** Whether the line has its number. In another bag, additions are counted anew, and a number that was set doesn't hold. */
function isReached(wish: Wish, cart: Cart | undefined): boolean {
  if (wish.bagId !== cart?.id) {
    const presses = wish.presses.filter(({ name }) => name !== undefined);
    Object.assign(wish, { bagId: cart?.id, before: undefined, presses });
  }
  const pieces = countPieces(cart, wish);
  wish.before ??= pieces;
  return pieces === getNumber(wish);
}

/** Adds a press to those that wait for the line's number. */
function enter(press: Press): Press {
  const { name, wish } = press;
  // The line is counted anew, unless what has landed late is just being taken out again.
  const isCounted = wish.presses.length > 0 || (wish.isDue && wish.isDone);
  if (wish.open && wish.open.name === name) wish.before = wish.open.before;
  else if (!isCounted) wish.before = undefined;
  Object.assign(wish, { open: undefined, presses: [...wish.presses, press] });
  return press;
}

/** Ends a press. The line's number keeps what the press and older ones have changed, or goes back by this press. */
function end(press: Press, isKept: boolean): void {
  const { wish } = press;
  const later = wish.presses.slice(wish.presses.indexOf(press) + 1);
  if (isKept && wish.before !== undefined) {
    const presses = wish.presses.filter((other) => !later.includes(other));
    Object.assign(wish, { before: getNumber({ ...wish, presses }), presses: later });
  } else wish.presses = wish.presses.filter((other) => other !== press);
}

/** Ends a press of which nobody knows whether it was made. Nothing more is added for it. */
function giveUp(press: Press): void {
  const { change, name, wish } = press;
  const { before = 0, presses } = wish;
  const isOnly = presses.every((other) => other === press);
  // Taking out late pieces leaves the number as it was told.
  wish.isDone &&= change(before) === before;
  if (name !== undefined && isOnly) wish.open = { before: wish.before, name };
  end(press, isOnly || change(before) < before);
}

/** Of several presses for a line, the last one is refused. */
function refuseLast(wishes: readonly Wish[], refusal: ShopifyError): void {
  const refused = wishes.flatMap(({ presses }) => presses.slice(-1));
  if (!refused.length) throw refusal;
  for (const press of refused) {
    press.refusal = refusal;
    end(press, false);
  }
}

/** Compares a line that doesn't have its number with the bag before. Only a press that has gained nothing is refused. */
function takeIn(wish: Wish, before: Cart | undefined, cart: Cart, shortage: ShopifyError): void {
  const pieces = countPieces(cart, wish);
  // An older request may have changed the line meanwhile.
  const gained = pieces - Math.max(countPieces(before, wish), wish.before ?? 0);
  const isAddition = wish.presses.some(({ name }) => name !== undefined);
  const isShort = shortage.userErrors.length > 0 && pieces < getNumber(wish);
  if (isAddition ? gained <= 0 : !gained) refuseLast([wish], shortage);
  // The number becomes what the shop gives.
  else if (isShort) Object.assign(wish, { before: pieces, presses: [] });
}

type Work = { message: string; pressedAt?: number };

/** Brings the lines of some presses to their numbers, in requests of their own. */
function fulfil(
  shop: Shop,
  presses: readonly Press[],
  { message, pressedAt }: Work,
): Promise<Cart | undefined> {
  const wishes = [...new Set(presses.map(({ wish }) => wish))];
  let before: Cart | undefined;
  let missed: readonly Wish[] = [];
  return bring(shop, {
    pressedAt,
    isMet(cart) {
      const refusal = presses.find((press) => press.refusal)?.refusal;
      if (refusal) throw refusal;
      return wishes.every((wish) => isReached(wish, cart));
    },
    message,
    onAnswer({ cart, warnings }, headers) {
      const shortages = warnings.filter(isShortage);
      for (const wish of wishes) {
        // A new bag was made for this line.
        wish.bagId ??= cart.id;
        if (isReached(wish, cart)) continue;
        // The shopper wants another number by now, and sees this one until then.
        tellMissedChange();
        takeIn(wish, before, cart, new ShopifyError(shortages, message, headers));
      }
    },
    onRefusal: (refusal) => refuseLast(missed, refusal),
    send(cart) {
      before = cart;
      missed = wishes.filter((wish) => !isReached(wish, cart));
      const wanted = missed.map((wish) => ({
        ...wish,
        line: findLine(cart, wish),
        quantity: getNumber(wish),
      }));
      return sendLines(shop, cart?.id, wanted).finally(() => {
        for (const wish of missed) wish.isDue = !wish.presses.length;
      });
    },
  });
}

/** Waits until the bag has the numbers of these presses. */
async function make(shop: Shop, presses: readonly Press[], work: Work): Promise<Cart> {
  try {
    const cart = await fulfil(shop, presses, work);
    if (!cart) throw new ShopifyAPIError(work.message);
    for (const press of presses) {
      end(press, true);
      press.wish.isDone = true;
    }
    return cart;
  } catch (error) {
    for (const press of presses) if (!press.refusal) giveUp(press);
    throw error;
  }
}

type Addition = Goods & { name: string; quantity: number };

/** Puts pieces into the bag, or into a new one. */
export function addPieces(shop: Shop, additions: readonly Addition[], pressedAt?: number): Promise<Cart> {
  const presses = additions.map(({ name, quantity, ...goods }) =>
    enter({ change: (before) => before + quantity, name, wish: getWish(goods) }),
  );
  return make(shop, presses, { message: 'Unable to add to existing cart', pressedAt });
}

const QUANTITY_REFUSED = 'Unable to update cart item quantity';

/** Sets the number of pieces in each of some lines. Those that have left the bag need no removal. */
export async function setQuantity(
  shop: Shop,
  lineIds: readonly string[],
  quantity: number,
  pressedAt?: number,
): Promise<Cart> {
  const bagId = await getBagId();
  const lines = bagId ? recallLines().filter(({ id }) => lineIds.includes(id)) : [];
  if (!lines.length && quantity) throw new ShopifyAPIError(QUANTITY_REFUSED);
  const presses = lines.map((line) =>
    enter({ change: () => quantity, wish: Object.assign(getWish(toGoods(line), line.id), { bagId }) }),
  );
  const cart = await make(shop, presses, { message: QUANTITY_REFUSED, pressedAt });
  noteSeen(cart);
  return cart;
}

/** The press of nobody, which mends a line. */
const keepNumber = (number: number): number => number;

/**
 * Mends lines whose requests have ended after their presses. What is too much is taken out, but what is missing is put back
 * only if the last press was told as done.
 */
export async function mendBag(shop: Shop, cart: Cart): Promise<Cart> {
  const presses = [...getWishes().values()].flatMap((wish) => {
    if (!wish.isDue || wish.presses.some(({ change }) => change !== keepNumber)) return [];
    wish.isDue = !isReached(wish, cart) && (wish.isDone || countPieces(cart, wish) > getNumber(wish));
    if (!wish.isDue) return [];
    const press = { change: keepNumber, wish };
    // Until then, whoever reads the bag waits for the same number.
    wish.presses = [...wish.presses, press];
    return press;
  });
  if (!presses.length) return cart;
  return make(shop, presses, { message: QUANTITY_REFUSED }).catch((error) => {
    if (error instanceof SessionOver) throw error;
    logInfo(error);
    // The next reading leads here again.
    for (const { wish } of presses) wish.isDue = error instanceof NoAnswer;
    return cart;
  });
}

/** Makes what the shopper sees as the checkout opens the number of each line: what comes later is taken out again. */
export function confirmBag(cart: Cart): void {
  for (const wish of getWishes().values()) {
    if (!wish.presses.length) Object.assign(wish, { before: countPieces(cart, wish), open: undefined });
  }
}
