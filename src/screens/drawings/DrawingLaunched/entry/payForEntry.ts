import { type EntryOwner, keepPayment, removeEnteredDrawing } from '@/backend/drawings/enteredDrawings';
import { drawingQuery, refreshDrawings } from '@/backend/drawings/queries';
import { Refusal } from '@/core/changes/Refusal';
import { hasOwn } from '@/core/utilities/records';
import { i18n, keys } from '@/i18n/i18n';
import { showCheckout } from './showCheckout';

/** The errors after which a cart can't be paid for any more: the next attempt gets a new cart. */
const deadCarts = { cart_expired: keys.errors.cartExpired, invalid_cart: keys.errors.invalidCart };

/** Whether the back-end lists an entry. The checkout may have failed to report it. */
const isListed = async (drawingId: string) =>
  Boolean((await drawingQuery(drawingId).fetch({ refetch: 'anew' }))?.drawingEntry);

/** Shows the checkout of an entry, and tells whether it was paid for. */
export async function payForEntry(owner: EntryOwner, checkoutUrl: string): Promise<boolean> {
  const { drawingId, voskCustomerId } = owner;
  const { error, isPaid } = await showCheckout(checkoutUrl, () => keepPayment(owner));
  if (!isPaid && error && hasOwn(deadCarts, error.code)) {
    await removeEnteredDrawing(voskCustomerId, drawingId);
    throw new Refusal(i18n.string(deadCarts[error.code]));
  }
  const isEntered = isPaid || (await isListed(drawingId));
  if (isEntered) void refreshDrawings(drawingId);
  else if (error) throw new Error('The checkout of an entry has failed.', { cause: error });
  return isEntered;
}
