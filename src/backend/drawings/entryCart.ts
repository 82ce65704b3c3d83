import { drawingsShopifyDataSourcePromise } from '@/commerce/storefront/freshDataSources';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { getLocale } from '@/core/locale/access';
import { getExpirationStorageValue, setExpirationStorageValue } from '@/core/storage/expiration';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue } from '@/core/storage/storage';
import type { Dispatch } from '@/core/store/actionTypes';
import type { DrawingCartAnswer } from '@/records/loyalty/drawings';
import { createDrawingCart } from './thunks';

/**
 * The cart that an entry is paid in. The device remembers it: a drawing has one for each customer, however often they
 * open its checkout and whatever becomes of the answers, so nobody can pay for two entries.
 */

/** The back-end has heard of a payment long before, and the drawings store keeps carts for longer. */
const TIME_KEPT = [1, 'day'] as const;

type EntryOwner = { customerId: string; drawingId: string };

/** A device that can't write remembers them for as long as the app runs. */
const known = new Map<string, string>();

const getKey = async ({ customerId, drawingId }: EntryOwner) =>
  [AsyncStorageKeys.DrawingCart, (await getLocale()).region, customerId, drawingId].join('-');

async function readId(owner: EntryOwner): Promise<string | undefined> {
  const key = await getKey(owner);
  return known.get(key) ?? validate(await getExpirationStorageValue(key), g.string());
}

async function keepId(owner: EntryOwner, id: string): Promise<void> {
  const key = await getKey(owner);
  known.set(key, id);
  await setExpirationStorageValue(key, id, TIME_KEPT);
}

export async function forgetEntryCart(owner: EntryOwner): Promise<void> {
  const key = await getKey(owner);
  known.delete(key);
  await deleteStorageValue(key);
}

/** The remembered cart; null when it has been paid for. */
async function findCart(owner: EntryOwner) {
  const id = await readId(owner);
  if (!id) return undefined;
  const cart = await (await drawingsShopifyDataSourcePromise()).findDrawingCart(id);
  return cart && { id, lineId: cart.lines.nodes[0]?.id };
}

/** Whether the customer has paid for an entry, though nobody may have told the app. */
export const isEntryPaid = async (owner: EntryOwner): Promise<boolean> => (await findCart(owner)) === null;

/** The cart for an entry: the remembered one, with this entry in it, or a new one. Nothing when there can be none. */
export async function openEntryCart(
  dispatch: Dispatch,
  owner: EntryOwner,
  ...entry: [email: string, merchandiseId: string, productTitle: string, sellingPlanId?: string]
): Promise<DrawingCartAnswer | undefined> {
  const cart = await findCart(owner);
  if (cart === null) return undefined;
  if (cart?.lineId) {
    return (await drawingsShopifyDataSourcePromise()).changeDrawingCart(cart.id, cart.lineId, ...entry);
  }
  const answer = await createDrawingCart(dispatch, ...entry);
  const id = answer?.cartCreate?.cart?.id;
  if (id) await keepId(owner, id);
  return answer;
}
