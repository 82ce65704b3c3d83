import type { CartItemFragment } from '@framework/storefront-api/fragments.generated';
import { normalizePrice, validateOriginalPrice } from '@framework/storefront-api/prices';
import type { LegacyCartItem } from './LegacyCart';
import { lineGoods } from './lineGoods';

export function cartItem({ id, quantity, title, unitPrice, variant }: CartItemFragment): LegacyCartItem {
  const price = normalizePrice(unitPrice);
  return {
    itemId: id,
    productId: variant?.product.id ?? '',
    quantity,
    ...lineGoods(variant),
    title,
    price,
    originalPrice: validateOriginalPrice(normalizePrice(variant?.compareAtPriceV2), price),
  };
}
