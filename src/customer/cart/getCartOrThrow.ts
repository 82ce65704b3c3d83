import { type RefusalReason, ShopifyError } from '@/commerce/storefront/cart/ShopifyError';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { SessionOverError } from '@/core/session/session';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import type { CartOutcome } from './cart';

const messageKeys: Record<RefusalReason, string> = {
  fewerLeft: keys.cart.fewerLeft,
  limit: keys.cart.maxQuantity,
  soldOut: keys.pdp.soldOutError,
  withdrawn: keys.pdp.notAvailable2,
};

/** Returns the shopper's message for a failed change of the bag. */
export function explainBagFailure(error: unknown): string {
  if (error instanceof ExplainedError) return error.userMessage;
  const { displayMessage, reason } = error instanceof ShopifyError ? error : {};
  if (displayMessage) return displayMessage;
  return i18n.string(reason ? messageKeys[reason] : keys.cart.changeFailed);
}

/** Returns the changed bag, or rejects with an `ExplainedError`. */
export async function getCartOrThrow(change: Promise<CartOutcome>): Promise<CorlaCart> {
  const { data, error } = await change;
  if (data) return data;
  throw error instanceof SessionOverError ? error : new ExplainedError(explainBagFailure(error));
}
