import { decodeId } from '@framework/storefront-api/ids';
import { ShopifyError } from '@/commerce/storefront/cart/ShopifyError';
import type { CartCreateMutation } from '@/commerce/storefront/drawings.generated';
import { changeDrawingCart, createDrawingCart, findDrawingCart } from '@/commerce/storefront/drawingsStore';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { logRequest } from '@/core/logging/logRequest';
import { i18n, keys } from '@/i18n/i18n';
import { type EntryCart, type EntryKey, getEntryCart, saveEntryCart } from './enteredDrawings';

/*
 * The cart in which an entry is paid for. A member has one cart for each drawing, even if its checkout is opened
 * several times or a response is lost.
 */

type Entry = Parameters<typeof createDrawingCart>;

/** A member's cart at the drawings store; without `lineId` while it is empty. */
type EntryCartState = EntryCart & { isPaidOrExpired: boolean; lineId?: string };

/** Returns the member's cart, even if it was paid for or has expired: its checkout then shows this. */
export async function findEntryCart(entryKey: EntryKey): Promise<EntryCartState | undefined> {
  const cart = await getEntryCart(entryKey);
  if (!cart) return undefined;
  const storeCart = await findDrawingCart(cart.id);
  return { ...cart, isPaidOrExpired: !storeCart, lineId: storeCart?.lines.nodes[0]?.id };
}

/** The store also returns a cart if it could not add the size, which is then sold out. */
function requireEntry(response: CartCreateMutation | undefined, merchandiseId: string): EntryCart {
  const { cart, userErrors } = response?.cartCreate ?? {};
  const id = decodeId(merchandiseId);
  if (cart?.lines.nodes.some(({ merchandise, quantity }) => merchandise.id === id && quantity)) return cart;
  const { displayMessage, reason } = new ShopifyError(userErrors ?? []);
  if (displayMessage || cart || reason)
    throw new ExplainedError(displayMessage ?? i18n.string(keys.pdp.soldOutError));
  throw new Error('The drawings store returned no cart.');
}

/** Puts an entry into the member's cart, or into a new one. Returns the URL of the checkout. */
export async function fillEntryCart(
  { endAt, ...entryKey }: EntryKey & { endAt: string | null },
  existingCart: EntryCartState | undefined,
  ...entry: Entry
): Promise<string> {
  // The e-mail address is not logged.
  const [, merchandiseId, productTitle, sellingPlanId] = entry;
  const data = { merchandiseId, productTitle, sellingPlanId };
  const response = existingCart?.lineId
    ? await changeDrawingCart(existingCart.id, existingCart.lineId, ...entry)
    : await logRequest('createDrawingCart', 'DRAWING_CREATE_CART', createDrawingCart(...entry), data);
  const { checkoutUrl, id } = requireEntry(response, merchandiseId);
  await saveEntryCart(entryKey, { id, checkoutUrl }, endAt);
  return checkoutUrl;
}
