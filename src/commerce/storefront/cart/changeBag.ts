import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { ShopifyAPIError } from '@framework/commerce-datasource/records/ShopifyAPIError';
import type { AttributeInput, CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { getAppCheckToken } from '@/commerce/appCheckToken';
import { withProof } from '@/commerce/proof';
import { logInfo } from '@/core/logging/console';
import { logSentryError } from '@/core/logging/crashReports';
import { duringSession, SessionOver } from '@/core/session/session';
import { awaitAll } from '@/core/utilities/awaitAll';
import { countSeen, getLastBag, getLastLines, noteSeen } from './bagCache';
import { type BagLine, readLines } from './bagLines';
import type { Shop } from './readBag';
import { reconcileBag } from './reconcileBag';
import { ADDITION_REFUSED, sendLineUpdates } from './sendChange';
import { settleTasks } from './settleTasks';
import { findWrongLines, makeAddition, trackLine } from './trackedLines';

type Cart = CartApiObjectFragment;

/** A product for which "Add to Bag" was pressed. */
export type WantedProduct = {
  merchandiseId: string;
  quantity?: number;
  /** A line that comes back brings its attributes. */
  attributes?: readonly AttributeInput[];
  /** Whether the shop sells it only to the real app. */
  needsProof?: boolean;
  /** When the ten seconds of the press begin, if that isn't now. */
  pressedAt?: number;
};

/** Marks a line as added by the app. */
const IN_APP = [{ key: 'inApp', value: 'true' }];

/** Puts pieces of a variant into the shopper's bag, or into a new one, and gives the changed bag. */
export async function addToBag(
  shop: Shop,
  {
    attributes = IN_APP,
    merchandiseId,
    needsProof,
    pressedAt = performance.now(),
    quantity = 1,
  }: WantedProduct,
): Promise<Cart> {
  try {
    // The proof comes within five seconds, or not at all.
    const proof = needsProof ? await duringSession(getAppCheckToken()) : undefined;
    const line = trackLine({ attributes: withProof(attributes, proof), merchandiseId });
    // The key tells a repeated press: after "There is no answer", it means the same pieces, until the shopper sees others in the
    // bag. For example, "1 beside 0" is a press for 1 piece, with none on show.
    const repeatKey = `${quantity} beside ${countSeen(merchandiseId)}`;
    const change = makeAddition(line, quantity, repeatKey);
    const cart = await reconcileBag(shop, { change, line, message: ADDITION_REFUSED, pressedAt });
    if (!cart) throw new ShopifyAPIError(ADDITION_REFUSED);
    return cart;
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
  const findLines = () => getLastLines().filter(({ id }) => lineIds.includes(id));
  // The cached bag lacks lines if it was never read, or was read before they came.
  if (findLines().length < lineIds.length)
    await reconcileBag(shop, { change: { kind: 'read' }, message, pressedAt });
  const lines = findLines();
  if (quantity && !lines.length) throw new ShopifyAPIError(message);
  const batch = {};
  await awaitAll(
    lines.map((inBag) => {
      const line = trackLine(inBag, inBag.id);
      return reconcileBag(shop, { batch, change: { kind: 'set', quantity }, line, message, pressedAt });
    }),
  );
  const cart = getLastBag();
  if (!cart) throw new ShopifyAPIError(message);
  noteSeen(cart);
  return cart;
}

/** Corrects the lines that a late request has changed, once the bag was read. */
export async function repairBag(shop: Shop, cart: Cart): Promise<Cart | undefined> {
  // A task may have failed since the bag came: its line may then change again.
  settleTasks(cart);
  const lines = findWrongLines(cart);
  if (!lines.length) return cart;
  const pressedAt = performance.now();
  const repair = { batch: {}, change: { kind: 'repair' }, message: QUANTITY_REFUSED, pressedAt } as const;
  try {
    await awaitAll(lines.map((line) => reconcileBag(shop, { ...repair, line })));
    return getLastBag();
  } catch (error) {
    if (error instanceof SessionOver) throw error;
    logInfo(error);
    return cart;
  }
}

const isSame = (line: BagLine, update: CartLineUpdateInput): boolean =>
  JSON.stringify({ ...line, ...update }) === JSON.stringify(line);

/** Changes the attributes of several lines in one request; does nothing without a bag. */
export const updateLines = (shop: Shop, updates: CartLineUpdateInput[]): Promise<Cart | undefined> =>
  reconcileBag(shop, {
    change: {
      kind: 'other',
      isMade: (cart) => updates.every((update) => readLines(cart).some((line) => isSame(line, update))),
      send: (bagId) => sendLineUpdates(shop, bagId, updates),
    },
    message: 'Unable to update cart items',
    pressedAt: performance.now(),
  });
