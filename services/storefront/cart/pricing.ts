import type { Product } from '@services/seed/catalogue';
import { type Amount, priceIn } from '@services/seed/prices';
import type { Variant } from '@services/seed/variants';
import { findVariant } from '../nodes/product';
import type { Scope } from '../scope';
import type { Cart, CartLine } from './cart';
import { discounts } from './carts';

export type PricedLine = {
  line: CartLine;
  product: Product;
  variant: Variant;
  unit: Amount;
  subtotal: Amount;
  /** What the cart's best code takes off. */
  off: Amount;
};

const percentOf = ({ discountCodes }: Cart) =>
  Math.max(0, ...discountCodes.map((code) => discounts[code.toUpperCase()] ?? 0));

/** What the lines of a cart come to in a currency. */
export const priceLines = (market: Pick<Scope, 'store' | 'currency'>, cart: Cart): PricedLine[] =>
  cart.lines.flatMap((line) => {
    const found = findVariant(market, line.variant);
    if (!found) return [];
    const unit = priceIn(market.currency, found.variant.price);
    const subtotal = unit * line.quantity;
    return { ...found, line, unit, subtotal, off: Math.round((subtotal * percentOf(cart)) / 100) };
  });

export const totalOf = (lines: readonly PricedLine[]): Amount =>
  lines.reduce((sum, { subtotal, off }) => sum + subtotal - off, 0);
