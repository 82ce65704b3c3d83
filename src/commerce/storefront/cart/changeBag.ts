import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { ShopifyAPIError } from '@framework/commerce-datasource/records/ShopifyAPIError';
import type { CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { inTurn } from '@/core/changes/inTurn';
import { type InTime, takeTurn } from '@/core/changes/takeTurn';
import { perSession } from '@/core/session/session';
import { type Answer, BAG, confirmInBag, type IsMadeIn, isLoss, isRefusal } from './lostAnswers';
import { getBagId } from './ownBag';
import { findBag, type Shop } from './readBag';
import {
  type BagLine,
  countPieces,
  hasAttributes,
  isAnswered,
  keep,
  noteSeen,
  readLines,
  recallBag,
  remember,
} from './rememberedBag';

const sendUpdates = async (
  { cartVariables, sdk }: Shop,
  cartId: string,
  lines: CartLineUpdateInput[],
): Promise<Answer> => ({
  payload: (await sdk.cartApiLinesUpdate({ cartId, lines, ...cartVariables })).cartLinesUpdate,
});

const sendRemoval = async (
  { cartVariables, sdk }: Shop,
  cartId: string,
  lineId: string,
): Promise<Answer> => ({
  payload: (await sdk.cartApiLinesRemove({ cartId, ids: [lineId], ...cartVariables })).cartLinesRemove,
});

/** A quantity was set if the line has it now, or at least another one than before. */
function watchQuantity(before: readonly BagLine[], lineId: string, wanted: number): IsMadeIn {
  const isMeant = ({ id }: BagLine) => id === lineId;
  return (cart) => {
    const now = countPieces(readLines(cart), isMeant);
    return now === wanted || now !== countPieces(before, isMeant);
  };
}

/** The quantity that the shop was last asked for, by line. */
const getAsked = perSession(() => new Map<string, number>());

/** Sets a line's quantity; 0 removes the line. After several quick presses, only the last one counts. */
export function setQuantity(
  shop: Shop,
  lineId: string,
  quantity: number,
  pressedAt?: number,
): Promise<CartApiObjectFragment> {
  const message = 'Unable to update cart item quantity';
  const change = async (inTime: InTime) => {
    const cartId = await getBagId();
    if (!cartId) throw new ShopifyAPIError(message);
    const known = recallBag(cartId) ?? (await inTime(findBag(shop, cartId)));
    const before = known ? readLines(known) : [];
    const isSet = countPieces(before, ({ id }) => id === lineId) === quantity;
    const asked = getAsked();
    // The same press before was made. A request for another quantity may still be on its way.
    if (known && isSet && (isAnswered() || asked.get(lineId) === quantity)) return known;
    const payload = await confirmInBag(shop, {
      cartId,
      inTime,
      message,
      isMadeIn: watchQuantity(before, lineId, quantity),
      ...(quantity === 0 && { mayBeDone: isRefusal }),
      setting: lineId,
      send: () => {
        asked.set(lineId, quantity);
        return quantity === 0
          ? sendRemoval(shop, cartId, lineId)
          : sendUpdates(shop, cartId, [{ id: lineId, quantity }]);
      },
    });
    noteSeen(payload.cart);
    return keep(payload);
  };
  return inTurn(`bag line ${lineId}`, change, { line: BAG, pressedAt });
}

/** An update was made if the lines have the new values. */
const watchUpdates =
  (updates: readonly CartLineUpdateInput[]): IsMadeIn =>
  (cart) =>
    updates.every(({ attributes, id, quantity }) =>
      readLines(cart).some(
        (line) =>
          line.id === id &&
          (quantity ?? line.quantity) === line.quantity &&
          hasAttributes(line, attributes ?? []),
      ),
    );

/** Changes several lines in one request; does nothing without a bag. */
export const updateLines = (
  shop: Shop,
  lines: CartLineUpdateInput[],
): Promise<CartApiObjectFragment | undefined> =>
  takeTurn(BAG, async (inTime) => {
    const cartId = await getBagId();
    if (!cartId) return undefined;
    try {
      const payload = await confirmInBag(shop, {
        cartId,
        inTime,
        message: 'Unable to update cart items',
        isMadeIn: watchUpdates(lines),
        send: () => sendUpdates(shop, cartId, lines),
      });
      return remember(payload);
    } catch (error) {
      if (isLoss(error)) return undefined;
      throw error;
    }
  });
