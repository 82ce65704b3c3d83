import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { LegacyCart } from '@framework/commerce-datasource/records/LegacyCart';
import { corlaCartLegacyToCorlaCart } from '@/commerce/products/legacy/carts';
import { shouldShowProduct } from '@/commerce/products/visibility';
import { commerceDataSourcePromise } from '@/commerce/storefront/dataSources';
import { during } from '@/core/session/session';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { hideBuyer } from './hideBuyer';

/** What can be done with the shopper's bag in the shop of the region in force. */
export async function openBag() {
  const source = await commerceDataSourcePromise;

  async function toBag(pending: Promise<LegacyCart>): Promise<CorlaCart> {
    const cart = corlaCartLegacyToCorlaCart(await during(pending));
    const notices = source.takeNotices();
    return hideBuyer(notices.length ? { ...cart, notices } : cart);
  }

  /** One line after another; a failure keeps the later ones. */
  async function removeLines(ids: readonly string[]): Promise<LegacyCart> {
    let cart: LegacyCart | undefined;
    for (const id of ids) cart = await source.removeCartItem(id);
    return cart ?? source.fetchCart();
  }

  return {
    fetch: () => toBag(source.fetchCart()),
    /** What is kept from the public needs proof that the app itself buys it. */
    add: (variantId: string, quantity?: number, product?: CorlaProduct) =>
      toBag(source.addToCart(variantId, quantity, product !== undefined && !shouldShowProduct(product, []))),
    remove: (lineIds: readonly string[]) => toBag(removeLines(lineIds)),
    changeQuantity: (lineId: string, quantity: number) =>
      toBag(quantity === 0 ? source.removeCartItem(lineId) : source.updateCartItemQty(lineId, quantity)),
    refill: (expired: CartApiObjectFragment) => toBag(source.refill(expired)),
    getId: () => source.getCartId(),
    forget: () => source.destroyCart(),
    settle: () => source.settle(),
  };
}
