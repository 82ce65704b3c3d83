import { duringSession } from '@/core/session/session';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import { forgetBag, getLastBag } from './bagCache';
import { addNotice } from './bagNotices';
import { type BagContent, clearSlot, getBuyer, readSlot } from './storedBags';

/** A bag as the device has kept it: without prices. */
const toFormerBag = (id: string, { checkoutUrl, codes, lines }: BagContent): CorlaCart => ({
  id,
  items: lines.map(({ attributes, id, merchandiseId, quantity, title }) => ({
    id,
    data: { attributes },
    product: { id: '', images: [], options: [], slug: '', title },
    productId: merchandiseId,
    quantity,
    slug: '',
  })),
  promos: codes.map((code) => ({ id: code, code, isValid: true })),
  webviewCheckoutUrl: checkoutUrl,
});

/**
 * Forgets a bag that the shop no longer has: it was paid for, or has expired. Only its checkout can tell which, so
 * its lines are not copied into another bag before that.
 */
export async function forgetGoneBag(cartId: string): Promise<void> {
  const stored = await duringSession(readSlot(getBuyer()));
  if (stored?.cartId === cartId && stored.content?.lines.length) {
    addNotice({ reason: 'gone', lineId: cartId, bag: toFormerBag(cartId, stored.content) });
  }
  if (getLastBag()?.id === cartId) forgetBag();
  await clearSlot(cartId);
}
