import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { ShopifyAPIError } from '@framework/commerce-datasource/records/ShopifyAPIError';
import type { AttributeInput, CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { getAppCheckToken } from '@/commerce/appCheckToken';
import { withProof } from '@/commerce/proof';
import { logInfo } from '@/core/logging/console';
import { logSentryError } from '@/core/logging/crashReports';
import { during, SessionOver } from '@/core/session/session';
import { bring } from './bring';
import type { Shop } from './readBag';
import { type BagLine, countSeen, noteSeen, readLines, recallBagId, recallLines } from './rememberedBag';
import { updateAll } from './requests';
import { enter, enterMends, type Goods, getWish } from './wishes';

type Cart = CartApiObjectFragment;

type Addition = Goods & { name: string; quantity: number };

/** Puts pieces into the bag, or into a new one. */
export async function addPieces(
  shop: Shop,
  additions: readonly Addition[],
  pressedAt?: number,
): Promise<Cart> {
  const message = 'Unable to add to existing cart';
  const presses = additions.map(({ name, quantity, ...goods }) =>
    enter({ change: (before) => before + quantity, name, wish: getWish(goods) }),
  );
  const cart = await bring(shop, presses, { message, pressedAt });
  if (!cart) throw new ShopifyAPIError(message);
  return cart;
}

/** Marks a line as added by the app. */
const IN_APP = [{ key: 'inApp', value: 'true' }];

/** Puts a variant into the shopper's bag, and gives the changed bag. A line that comes back brings its attributes. */
export async function addToBag(
  shop: Shop,
  merchandiseId: string,
  quantity = 1,
  attachCheckoutToken = false,
  attributes: readonly AttributeInput[] = IN_APP,
  pressedAt = performance.now(),
): Promise<Cart> {
  try {
    const proof = attachCheckoutToken ? await during(getAppCheckToken()) : undefined;
    // Once the shopper has seen the last pieces in the bag, they mean others.
    const name = `${quantity} beside ${countSeen(merchandiseId)}`;
    const addition = { attributes: withProof(attributes, proof), merchandiseId, name, quantity };
    return await addPieces(shop, [addition], pressedAt);
  } catch (error) {
    logSentryError(error, 'add-to-cart');
    throw error;
  }
}

const QUANTITY_REFUSED = 'Unable to update cart item quantity';

/** Sets the number of pieces in each of some lines. Those that have left the bag need no removal. */
export async function setQuantity(
  shop: Shop,
  lineIds: readonly string[],
  quantity: number,
  pressedAt = performance.now(),
): Promise<Cart> {
  const findLines = () => recallLines().filter(({ id }) => lineIds.includes(id));
  // Nobody may have read the bag yet, or since it got these lines.
  if (findLines().length < lineIds.length) await bring(shop, [], { message: QUANTITY_REFUSED, pressedAt });
  const bagId = recallBagId();
  const lines = findLines();
  const presses = lines.map((line) =>
    enter({ change: () => quantity, wish: Object.assign(getWish(line, line.id), { bagId }) }),
  );
  const isMissing = !lines.length && quantity > 0;
  const cart = isMissing ? undefined : await bring(shop, presses, { message: QUANTITY_REFUSED, pressedAt });
  // A number doesn't hold in another bag.
  if (!cart || (quantity > 0 && cart.id !== bagId)) throw new ShopifyAPIError(QUANTITY_REFUSED);
  noteSeen(cart);
  return cart;
}

/** Mends the lines of a bag that was read. */
export async function mendBag(shop: Shop, cart: Cart): Promise<Cart | undefined> {
  const presses = enterMends(cart);
  if (!presses.length) return cart;
  return bring(shop, presses, { message: QUANTITY_REFUSED }).catch((error) => {
    if (error instanceof SessionOver) throw error;
    logInfo(error);
    return cart;
  });
}

const isSame = (line: BagLine, update: CartLineUpdateInput): boolean =>
  JSON.stringify({ ...line, ...update }) === JSON.stringify(line);

/** Changes the attributes of several lines in one request; does nothing without a bag. */
export const updateLines = (shop: Shop, updates: CartLineUpdateInput[]): Promise<Cart | undefined> =>
  bring(shop, [], {
    message: 'Unable to update cart items',
    isShown: (cart) => updates.every((update) => readLines(cart).some((line) => isSame(line, update))),
    send: ({ id }) => updateAll(shop, id, updates),
  });
