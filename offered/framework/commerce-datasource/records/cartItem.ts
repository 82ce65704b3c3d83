import { normalizePrice, validateOriginalPrice } from '@framework/storefront-api/prices';
import type { CartItemFragment } from '../operations/responses.generated';
import { getLineProductFields } from './getLineProductFields';
import type { LegacyCartItem } from './LegacyOrder';

export function cartItem({ id, quantity, title, unitPrice, variant }: CartItemFragment): LegacyCartItem {
  const price = normalizePrice(unitPrice);
  return {
    itemId: id,
    productId: variant?.product.id ?? '',
    quantity,
    ...getLineProductFields(variant),
    title,
    price,
    originalPrice: validateOriginalPrice(normalizePrice(variant?.compareAtPriceV2), price),
  };
}
