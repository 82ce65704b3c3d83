import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { LegacyCart } from '@framework/commerce-datasource/records/LegacyCart';
import { corlaCartLegacyToCorlaCart } from '@/commerce/products/legacy/carts';
import { shouldShowProduct } from '@/commerce/products/visibility';
import { commerceDataSourcePromise } from '@/commerce/storefront/dataSources';
import { during } from '@/core/session/session';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { hideBuyer } from './hideBuyer';

/** The functions that read and change the shopper's bag at the current region's shop. */
export async function openBag() {
  const source = await commerceDataSourcePromise;

  async function toBag(pending: Promise<LegacyCart>): Promise<CorlaCart> {
    const cart = corlaCartLegacyToCorlaCart(await during(pending));
    const notices = source.takeNotices();
    return hideBuyer(notices.length ? { ...cart, notices } : cart);
  }

  /** Removes lines one after another. After a failure, the later ones stay. */
  async function removeLines(ids: readonly string[]): Promise<LegacyCart> {
    let cart: LegacyCart | undefined;
    for (const id of ids) cart = await source.removeCartItem(id);
    return cart ?? source.fetchCart();
  }

  return {
    fetch: () => toBag(source.fetchCart()),
    /** Products that are hidden from guests need proof that the real app buys them. */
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
