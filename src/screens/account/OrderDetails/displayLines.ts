import type { CurrencyValue } from '@framework/storefront-api/prices';
import { getTitle } from '@/commerce/products/lookUps';
import { makeCurrency } from '@/core/utilities/money';
import { cleanText } from '@/core/utilities/text';
import type { VoskOrder } from '@/records/loyalty/records.generated';
import type { WondermentOrder } from './tracking';

export type DisplayLine = {
  id: string;
  imageUrl?: string | null;
  name?: string;
  color?: string;
  variantName?: string | null;
  price?: CurrencyValue;
  quantity?: number;
  refundedQuantity?: number;
  handle?: string;
};

/** Splits a title like "Court shoe - Black" into name and color. */
const splitProductTitle = (title?: string | null) => {
  const [name, color] = getTitle(title && cleanText(title));
  return { name: name || undefined, color: color || undefined };
};

/** Returns the products of an order. If the back-end has no line items, they come from the order's parcels. */
export function getDisplayLines(
  voskOrder: VoskOrder,
  wondermentOrder?: WondermentOrder | null,
): DisplayLine[] {
  if (voskOrder.lineItems?.length) {
    return voskOrder.lineItems.map((item, index) => ({
      id: String(index),
      ...splitProductTitle(item.title),
      imageUrl: item.imageUrl,
      price: makeCurrency(item.netAmount?.amount, item.netAmount?.currencyCode),
      quantity: Number(item.quantity ?? 1),
      refundedQuantity: Number(item.refundedQuantity ?? 0),
      variantName: item.size,
      handle: item.handle?.toLowerCase(),
    }));
  }
  const items = wondermentOrder?.shipments?.flatMap(({ lineItems }) => lineItems ?? []) ?? [];
  return items.map((item, index) => ({
    id: String(index),
    ...splitProductTitle(item.productName),
    imageUrl: item.productImage,
    variantName: item.variantName,
  }));
}
