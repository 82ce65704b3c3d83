import { createContext } from 'react';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';

/** The bag's lines in their order, split into those that can no longer be bought and the rest. */
type ItemsByAvailability = { OOSItems: readonly CorlaCartItem[]; inStockItems: readonly CorlaCartItem[] };

export const CartContext = createContext<ItemsByAvailability>({ OOSItems: [], inStockItems: [] });

/** Returns whether a line can no longer be bought. A line without details counts as available. */
const isOutOfStock = ({ data, product, quantity, variant }: CorlaCartItem): boolean =>
  variant?.available === false ||
  product?.inventory?.isOrderable === false ||
  data.merchandise?.availableForSale === false ||
  quantity < 1;

export const splitByAvailability = (items: readonly CorlaCartItem[]): ItemsByAvailability => ({
  OOSItems: items.filter(isOutOfStock),
  inStockItems: items.filter((item) => !isOutOfStock(item)),
});
