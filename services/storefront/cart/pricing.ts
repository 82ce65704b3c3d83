import type { Product } from '@services/seed/catalogue';
import { type Amount, priceIn } from '@services/seed/prices';
import type { Variant } from '@services/seed/variants';
import { memberPercentage } from '../memberDiscounts';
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
  /** What the cart's best code, or being a member, takes off. */
  off: Amount;
};

const percentOf = ({ buyer, discountCodes }: Cart, product: Product) =>
  Math.max(
    memberPercentage(product, buyer.customer?.account),
    ...discountCodes.map((code) => discounts[code.toUpperCase()] ?? 0),
  );

/** What the lines of a cart come to in a currency. It holds what was sold when it was made. */
export const priceLines = (market: Pick<Scope, 'currency'>, cart: Cart): PricedLine[] =>
  cart.lines.flatMap((line) => {
    const found = findVariant(cart, line.variant);
    if (!found) return [];
    const unit = priceIn(market.currency, found.variant.price);
    const subtotal = unit * line.quantity;
    return {
      ...found,
      line,
      unit,
      subtotal,
      off: Math.round((subtotal * percentOf(cart, found.product)) / 100),
    };
  });

export const totalOf = (lines: readonly PricedLine[]): Amount =>
  lines.reduce((sum, { subtotal, off }) => sum + subtotal - off, 0);
