import { duringSession } from '@/core/session/session';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import { getCart } from '@/state/selectors/cart';
import { store } from '@/state/store';
import { cacheBag } from './bagCache';
import { addNotice } from './bagNotices';
import { type BagContent, getBuyerType, markBagMissing, readStoredBag } from './storedBags';

/** Creates a bag from what is stored on the device, without prices. */
const toPreviousBag = (id: string, { checkoutUrl, codes, lines }: BagContent): CorlaCart => ({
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
 * Clears a bag that the shop no longer has: it was paid for, or has expired. Only its checkout page shows which, so
 * its lines are not moved to another bag until the shopper has opened that page.
 */
export async function handleMissingBag(cartId: string): Promise<void> {
  const stored = await duringSession(readStoredBag(getBuyerType()));
  const cached = getCart(store.getState());
  const isCached = cached?.id === cartId;
  if (stored?.cartId === cartId && stored.content?.lines.length) {
    // Unlike the stored bag, the cached one has prices, for purchase reports.
    const bag = isCached ? cached : toPreviousBag(cartId, stored.content);
    addNotice({ reason: 'gone', lineId: cartId, bag });
  }
  markBagMissing(cartId);
  if (isCached) cacheBag();
}
