import type { SuccessfulCartPayload } from '@framework/commerce-datasource/cart/cartPayload';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type {
  AttributeInput,
  CartLineInput,
  CartLineUpdateInput,
} from '@framework/storefront-api/schema.generated';
import { takeTurns } from '@platform/device/tabs';
import { getAppCheckToken } from '@/commerce/appCheckToken';
import { confirmChange } from '@/core/changes/confirmChange';
import { wasCutOff } from '@/core/changes/isOutcomeUnknown';
import { keepRefusal } from '@/core/changes/keepRefusal';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { type InTime, takeTurn } from '@/core/changes/takeTurn';
import { ENTRY_CHECKOUT_TOKEN_KEY } from '@/core/constants';
import { logSentryError } from '@/core/logging/crashReports';
import { during } from '@/core/session/session';
import { accept, BAG, confirmInBag, isLoss, isRefusal } from './lostAnswers';
import { findBuyerToken, getBagId, setBagId } from './ownBag';
import { findBag, type Shop, takeOutSoldOut } from './readBag';
import {
  awaitAnswers,
  type BagLine,
  countPieces,
  countSeen,
  forgetLostBag,
  hasAttributes,
  isShortage,
  keep,
  missedChanges,
  noteRequest,
  noteSeen,
  readLines,
  recallBag,
  rememberLate,
} from './rememberedBag';
import { handleShopifyErrors } from './ShopifyError';

/** Marks a line as added by the app. */
const IN_APP = [{ key: 'inApp', value: 'true' }];

/** Some products ask for the proof, too, that the real app adds them. A line that comes back has an older one. */
const withProof = (attributes: readonly AttributeInput[], proof?: string): AttributeInput[] => [
  ...attributes.filter(({ key }) => key !== ENTRY_CHECKOUT_TOKEN_KEY),
  ...(proof ? [{ key: ENTRY_CHECKOUT_TOKEN_KEY, value: proof }] : []),
];

/** Puts a variant into the shopper's bag, and gives the changed bag. A line that comes back brings its attributes. */
export async function addToBag(
  shop: Shop,
  merchandiseId: string,
  quantity?: number,
  attachCheckoutToken = false,
  attributes: readonly AttributeInput[] = IN_APP,
): Promise<CartApiObjectFragment> {
  const pressedAt = performance.now();
  const refusal = keepRefusal(isRefusal);
  try {
    // Outside of the turn: the proof may take seconds, for which no other change of the bag should wait.
    const proof = attachCheckoutToken ? await during(getAppCheckToken()) : undefined;
    const lines = [{ attributes: withProof(attributes, proof), merchandiseId, quantity: quantity || 1 }];
    const add = async (inTime: InTime) => {
      // Tabs take turns, so that they don't make a bag each, nor take back what another one has just added.
      const adding = takeTurns('bag', async () => {
        // A new bag may be on its way, and there must not be two.
        if (!(await getBagId())) await inTime(awaitAnswers());
        return putInto(shop, await getBagId(), lines, inTime, refusal.mayBeMade);
      });
      const bag = keep(await adding);
      noteSeen(bag, isOneOf(lines));
      return bag;
    };
    return await refusal.tell(takeTurn(BAG, add, undefined, pressedAt));
  } catch (error) {
    logSentryError(error, 'add-to-cart');
    throw error;
  }
}

/** Puts lines into the given bag, or into a new one. */
export const putInto = (
  shop: Shop,
  cartId: string | undefined,
  lines: CartLineInput[],
  inTime: InTime,
  mayBeDone = isRefusal,
): Promise<SuccessfulCartPayload> =>
  cartId ? putIntoExisting(shop, cartId, lines, inTime, mayBeDone) : putIntoNew(shop, lines, inTime);

/** Names an addition. Once the shopper has seen the last one in the bag, they mean another one. */
function nameAddition(lines: readonly CartLineInput[]): string {
  const wish = lines.map(({ merchandiseId, quantity }) => `${quantity} ${merchandiseId}`).join();
  return `bag ${wish} beside ${countSeen(lines.map(({ merchandiseId }) => merchandiseId))}`;
}

const isOneOf = (lines: readonly CartLineInput[]) => {
  const ids = lines.map(({ merchandiseId }) => merchandiseId);
  return ({ merchandiseId }: BagLine): boolean => ids.includes(merchandiseId);
};

/** Whether what has got into the bag late is still there. If the shopper has taken it out, they mean another one. */
const isStillIn =
  (isAdded: ReturnType<typeof isOneOf>) =>
  async ({ cart }: SuccessfulCartPayload): Promise<boolean> =>
    cart.id === (await getBagId()) &&
    countPieces(readLines(recallBag(cart.id) ?? cart), isAdded) >= countPieces(readLines(cart), isAdded);

async function putIntoNew(
  shop: Shop,
  lines: CartLineInput[],
  inTime: InTime,
): Promise<SuccessfulCartPayload> {
  const message = 'Unable to add to new cart';
  const buyerIdentity = { customerAccessToken: await inTime(findBuyerToken(shop)) };
  const formerId = await getBagId();
  let isAwaited = true;
  const create = async () => {
    const input = { lines, buyerIdentity };
    const { data, headers } = await during(shop.sdk.cartApiObjectCreate({ input, ...shop.cartVariables }));
    // By the time of a late answer, the shopper may have another bag.
    const currentId = await getBagId();
    if (currentId && currentId !== formerId) throw new NoAnswer();
    const payload = accept(message, { payload: data.cartCreate, headers });
    await setBagId(payload.cart.id);
    const cart = await during(takeOutSoldOut(shop, payload.cart));
    if (!cart.lines.edges.length) handleShopifyErrors(payload.warnings.filter(isShortage), message, headers);
    if (!isAwaited) rememberLate({ ...payload, cart });
    return { ...payload, cart };
  };
  try {
    return await confirmChange({
      addition: nameAddition(lines),
      change: () => noteRequest(create()),
      inTime,
      isCurrent: isStillIn(isOneOf(lines)),
      isUnknown: wasCutOff,
      // Without its id the new bag can't be found, so the next try makes another one.
      read: async () => undefined,
    });
  } catch (error) {
    isAwaited = false;
    throw wasCutOff(error) ? new NoAnswer() : error;
  }
}

/** A bag that the platform has lost is replaced. */
async function putIntoExisting(
  shop: Shop,
  cartId: string,
  lines: CartLineInput[],
  inTime: InTime,
  mayBeDone: typeof isRefusal,
): Promise<SuccessfulCartPayload> {
  const isAdded = isOneOf(lines);
  const missed = missedChanges.getState();
  const known = await inTime(findBag(shop, cartId));
  const before = known ? readLines(known) : [];
  try {
    return await confirmInBag(shop, {
      addition: nameAddition(lines),
      cartId,
      inTime,
      isCurrent: isStillIn(isAdded),
      message: 'Unable to add to existing cart',
      mayBeDone,
      isMadeIn: (cart) => countPieces(readLines(cart), isAdded) > countPieces(before, isAdded),
      correct: async (payload) => {
        // The surplus may be what another tab has added meanwhile.
        const isOurs = missed === missedChanges.getState();
        const surplus = isOurs ? findSurplus(payload.cart, before, lines) : [];
        return surplus.length ? takeBack(shop, cartId, surplus) : payload;
      },
      send: async () => {
        const { data, headers } = await shop.sdk.cartApiLinesAdd({ lines, cartId, ...shop.cartVariables });
        return { payload: data.cartLinesAdd, headers };
      },
    });
  } catch (error) {
    if (!isLoss(error)) throw error;
    await forgetLostBag(cartId);
    return putIntoNew(shop, lines, inTime);
  }
}

/**
 * Finds lines that have more pieces than were added, and gives their right quantities. This happens when a browser
 * repeats a request after its connection has broken. Only what it has put in again is taken back, since more pieces may
 * have got into the bag elsewhere.
 */
const findSurplus = (
  cart: CartApiObjectFragment,
  before: readonly BagLine[],
  input: readonly CartLineInput[],
): CartLineUpdateInput[] =>
  input.flatMap(({ attributes, merchandiseId, quantity }) => {
    // One variant can lie in several lines, which differ in their attributes.
    const isMeant = (line: BagLine) =>
      line.merchandiseId === merchandiseId &&
      line.attributes.length === (attributes?.length ?? 0) &&
      hasAttributes(line, attributes ?? []);
    const added = quantity ?? 1;
    const wanted = countPieces(before, isMeant) + added;
    const line = readLines(cart).find(isMeant);
    return line && line.quantity > wanted
      ? [{ id: line.id, quantity: Math.max(wanted, line.quantity - added) }]
      : [];
  });

async function takeBack(
  { cartVariables, sdk }: Shop,
  cartId: string,
  surplus: CartLineUpdateInput[],
): Promise<SuccessfulCartPayload> {
  const { cartLinesUpdate } = await sdk.cartApiLinesUpdate({ cartId, lines: surplus, ...cartVariables });
  return accept('Unable to take back what was added twice', { payload: cartLinesUpdate });
}
