import { getLineProductFields } from '@framework/commerce-datasource/records/getLineProductFields';
import type { LegacyCartItem } from '@framework/commerce-datasource/records/LegacyOrder';
import type { CartApiLineFragment } from '@framework/storefront-api/fragments.generated';
import { normalizePrice, validateOriginalPrice } from '@framework/storefront-api/prices';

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
