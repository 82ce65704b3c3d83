import { normalizePrice, validateOriginalPrice } from '@framework/storefront-api/prices';
import type { CartApiLineFragment } from '../operations/responses.generated';
import { getLineProductFields } from './getLineProductFields';
import type { LegacyCartItem } from './LegacyOrder';

/** Converts a cart line of the storefront's newer API. */
export function cartApiLine({
  id,
  quantity,
  merchandise,
  estimatedCost,
}: CartApiLineFragment): LegacyCartItem {
  const price = normalizePrice(merchandise.unitPrice);
  return {
    itemId: id,
    productId: merchandise.id,
    quantity,
    ...getLineProductFields(merchandise),
    title: merchandise.product.title,
    price,
    originalPrice: validateOriginalPrice(normalizePrice(merchandise.compareAtPriceV2), price),
    totalPrice: normalizePrice(estimatedCost.totalAmount),
  };
}
