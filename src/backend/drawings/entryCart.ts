import { decodeId } from '@framework/storefront-api/ids';
import { drawingsShopifyDataSourcePromise } from '@/commerce/storefront/freshDataSources';
import { Refusal } from '@/core/changes/Refusal';
import type { Dispatch } from '@/core/store/actionTypes';
import { i18n, keys } from '@/i18n/i18n';
import type { DrawingCartAnswer } from '@/records/loyalty/drawings';
import { type EntryCart, type EntryOwner, getEntryCart, keepEntryCart } from './enteredDrawings';
import { createDrawingCart } from './thunks';

/**
 * The cart that an entry is paid for in. A member has one for each drawing, however often they open its checkout and
 * whatever becomes of the answers.
 */

type Entry = [email: string, merchandiseId: string, productTitle: string, sellingPlanId?: string];

/** The member's cart as the drawings store has it, or without its line when it is empty. */
type OpenCart = EntryCart & { isGone: boolean; lineId?: string };

/** A cart that is gone may have been paid for, or have expired: its own checkout says which. */
export async function findEntryCart(owner: EntryOwner): Promise<OpenCart | undefined> {
  const cart = await getEntryCart(owner);
  if (!cart) return undefined;
  const held = await (await drawingsShopifyDataSourcePromise()).findDrawingCart(cart.id);
  return { ...cart, isGone: !held, lineId: held?.lines.nodes[0]?.id };
}

/** The store gives a cart also when it has not put into it what it should: that size is sold out. */
function requireEntry(answer: DrawingCartAnswer | undefined, merchandiseId: string): EntryCart {
  const { cart, userErrors } = answer?.cartCreate ?? {};
  const id = decodeId(merchandiseId);
  if (cart?.lines.nodes.some(({ merchandise }) => merchandise.id === id)) return cart;
  if (cart || userErrors?.some(({ field }) => field?.includes('merchandiseId'))) {
    throw new Refusal(i18n.string(keys.pdp.soldOutError));
  }
  throw new Error('The drawings store gives no cart.');
}

/** Puts an entry into the member's cart, or into a new one, and gives the address where it is paid for. */
export async function fillEntryCart(
  dispatch: Dispatch,
  { endAt, ...owner }: EntryOwner & { endAt: string | null },
  present: OpenCart | undefined,
  ...entry: Entry
): Promise<string> {
  const answer = present?.lineId
    ? await (await drawingsShopifyDataSourcePromise()).changeDrawingCart(present.id, present.lineId, ...entry)
    : await createDrawingCart(dispatch, ...entry);
  const { checkoutUrl, id } = requireEntry(answer, entry[1]);
  await keepEntryCart(owner, { id, checkoutUrl }, endAt);
  return checkoutUrl;
}
