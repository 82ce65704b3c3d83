import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { ShopifyAPIError } from '@framework/commerce-datasource/records/ShopifyAPIError';
import type { AttributeInput, CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { getAppCheckToken } from '@/commerce/appCheckToken';
import { withProof } from '@/commerce/proof';
import { logInfo } from '@/core/logging/console';
import { logSentryError } from '@/core/logging/crashReports';
import { duringSession, SessionOver } from '@/core/session/session';
import { type BagLine, countSeen, getCachedBagId, getCachedLines, noteSeen, readLines } from './bagCache';
import { addRepairs, type Goods, getLineTarget } from './lineTargets';
import { addPress } from './presses';
import type { Shop } from './readBag';
import { reconcileBag } from './reconcileBag';
import { sendLineUpdates } from './requests';

type Cart = CartApiObjectFragment;

type Addition = Goods & { additionKey: string; quantity: number };

/** Puts pieces into the bag, or into a new one. */
export async function addPieces(
  shop: Shop,
  additions: readonly Addition[],
  pressedAt?: number,
): Promise<Cart> {
  const message = 'Unable to add to existing cart';
  const presses = additions.map(({ additionKey, quantity, ...goods }) =>
    addPress({ change: (before) => before + quantity, additionKey, target: getLineTarget(goods) }),
  );
  const cart = await reconcileBag(shop, presses, { message, pressedAt });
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
    const proof = attachCheckoutToken ? await duringSession(getAppCheckToken()) : undefined;
    // After "There is no answer", the same press means the same pieces, until the shopper has seen them in the bag.
    // For example "1 beside 0".
    const additionKey = `${quantity} beside ${countSeen(merchandiseId)}`;
    const addition = { attributes: withProof(attributes, proof), merchandiseId, additionKey, quantity };
    return await addPieces(shop, [addition], pressedAt);
  } catch (error) {
    logSentryError(error, 'add-to-cart');
    throw error;
  }
}

const QUANTITY_REFUSED = 'Unable to update cart item quantity';

/** Sets the quantity of some lines. Those that have left the bag need no removal. */
export async function setQuantity(
  shop: Shop,
  lineIds: readonly string[],
  quantity: number,
  pressedAt = performance.now(),
): Promise<Cart> {
  const message = QUANTITY_REFUSED;
  const findLines = () => getCachedLines().filter(({ id }) => lineIds.includes(id));
  // The cached bag lacks lines if it was never read, or was read before they came.
  if (findLines().length < lineIds.length) await reconcileBag(shop, [], { message, pressedAt });
  const bagId = getCachedBagId();
  const lines = findLines();
  const presses = lines.map((line) => {
    const target = getLineTarget(line, line.id);
    target.bagId = bagId;
    return addPress({ change: () => quantity, target });
  });
  const isMissing = !lines.length && quantity > 0;
  const cart = isMissing ? undefined : await reconcileBag(shop, presses, { message, pressedAt });
  // A quantity that was set for one bag doesn't hold in another.
  if (!cart || (quantity > 0 && cart.id !== bagId)) throw new ShopifyAPIError(message);
  noteSeen(cart);
  return cart;
}

/** Corrects the lines that a late request has changed, once the bag was read. */
export async function repairBag(shop: Shop, cart: Cart): Promise<Cart | undefined> {
  const presses = addRepairs(cart);
  if (!presses.length) return cart;
  return reconcileBag(shop, presses, { message: QUANTITY_REFUSED }).catch((error) => {
    if (error instanceof SessionOver) throw error;
    logInfo(error);
    return cart;
  });
}

const isSame = (line: BagLine, update: CartLineUpdateInput): boolean =>
  JSON.stringify({ ...line, ...update }) === JSON.stringify(line);

/** Changes the attributes of several lines in one request; does nothing without a bag. */
export const updateLines = (shop: Shop, updates: CartLineUpdateInput[]): Promise<Cart | undefined> =>
  reconcileBag(shop, [], {
    message: 'Unable to update cart items',
    hasOther: (cart) => updates.every((update) => readLines(cart).some((line) => isSame(line, update))),
    sendOther: ({ id }) => sendLineUpdates(shop, id, updates),
  });
