import { type CurrencyValue, normalizePrice, validateOriginalPrice } from '@framework/storefront-api/prices';
import type { OrderItemFragment } from '../operations/responses.generated';
import { getLineProductFields } from './getLineProductFields';
import type { LegacyOrderItem } from './LegacyOrder';

const toUnitPrice = (total: CurrencyValue | undefined, quantity: number): CurrencyValue | undefined =>
  total && quantity >= 1 ? { ...total, value: total.value.div(quantity) } : undefined;

/** Converts a line of an order. The unit price is computed from the line's total. */
export function orderItem(node: OrderItemFragment): LegacyOrderItem {
  const { quantity, title, variant } = node;
  const totalPrice = normalizePrice(node.discountedTotalPrice);
  const originalTotal = validateOriginalPrice(normalizePrice(node.originalTotalPrice), totalPrice);
  return {
    totalPrice,
    gift: false,
    itemId: '',
    productId: variant?.id ?? '',
    quantity,
    ...getLineProductFields(variant),
    title,
    price: toUnitPrice(totalPrice, quantity),
    originalPrice: toUnitPrice(originalTotal, quantity),
  };
}
