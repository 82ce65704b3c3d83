import {
  addEnteredDrawing,
  type EntryCart,
  type EntryKey,
  getEnteredDrawingStatus,
  getEntryCart,
  markEntryPaid,
  removeEnteredDrawing,
} from '@/backend/drawings/enteredDrawings';
import { drawingQuery, refetchDrawings } from '@/backend/drawings/queries';
import { recordUnnoticedPayments } from '@/backend/drawings/unnoticedPayments';
import { findDrawingCart } from '@/commerce/storefront/drawingsStore';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { hasOwn } from '@/core/utilities/records';
import { i18n, keys } from '@/i18n/i18n';
import { getDrawingPhase } from '../drawingPhase';
import { showCheckout } from './showCheckout';

/** Errors after which a cart can't be paid for any more. The next attempt gets a new cart. */
const unusableCartErrors = { cart_expired: keys.errors.cartExpired, invalid_cart: keys.errors.invalidCart };

/** Returns a message if the drawing has ended, or was entered on another device, while its checkout was open. */
async function findCloseReason(entryKey: EntryKey, cart: EntryCart | undefined): Promise<string | undefined> {
  const drawing = await drawingQuery(entryKey.drawingId).fetch({ refetch: 'force' });
  if (!cart || !drawing) return undefined;
  const isEntered = await getEnteredDrawingStatus(entryKey.voskCustomerId, drawing);
  if (!isEntered && getDrawingPhase(drawing) !== 'ended') return undefined;
  // A cart that no longer exists was just paid for, and its checkout shows the order.
  if (!(await findDrawingCart(cart.id))) return undefined;
  return i18n.string(isEntered ? keys.drawing.isEntered : keys.drawing.hasEnded);
}

/**
 * Returns whether an entry counts although its payment isn't stored: if the back-end lists it, or if its drawing was
 * extended while the checkout was open.
 */
async function confirmEntry({ drawingId, voskCustomerId }: EntryKey, isPaid: boolean): Promise<boolean> {
  const drawing = await drawingQuery(drawingId).fetch({ refetch: 'force' });
  if (drawing?.drawingEntry || !isPaid) return Boolean(drawing?.drawingEntry);
  if (!drawing || getDrawingPhase(drawing) === 'ended')
    throw new ExplainedError(i18n.string(keys.drawing.hasEnded));
  // The drawing was extended, but `markEntryPaid` only knew its previous end date, and stored nothing.
  await addEnteredDrawing(voskCustomerId, drawingId);
  return true;
}

/** Shows the checkout of an entry, and returns whether it was paid for. */
export async function payForEntry(entryKey: EntryKey, checkoutUrl: string): Promise<boolean> {
  const { drawingId, voskCustomerId } = entryKey;
  const cart = await getEntryCart(entryKey);
  const { error, isPaid, closeReason } = await showCheckout(checkoutUrl, {
    findCloseReason: () => findCloseReason(entryKey, cart),
    storePayment: () => markEntryPaid(entryKey),
  });
  if (closeReason) throw new ExplainedError(closeReason);
  if (!isPaid && error && hasOwn(unusableCartErrors, error.code)) {
    await removeEnteredDrawing(voskCustomerId, drawingId);
    throw new ExplainedError(i18n.string(unusableCartErrors[error.code]));
  }
  // `recordUnnoticedPayments` returns the carts that it could not check, which may have been paid for.
  const isPaymentUnknown = !isPaid && cart && (await recordUnnoticedPayments()).has(cart.id);
  const isStored = await getEnteredDrawingStatus(voskCustomerId, { id: drawingId });
  const isEntered = isStored || (await confirmEntry(entryKey, isPaid));
  if (isEntered) void refetchDrawings(drawingId);
  else if (error || isPaymentUnknown)
    throw new Error('The checkout of an entry has failed.', { cause: error });
  return isEntered;
}
