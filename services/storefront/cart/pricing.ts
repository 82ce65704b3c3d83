import type { Product } from '@services/seed/catalog';
import { type Amount, convertPrice, getCurrency } from '@services/seed/prices';
import type { Variant } from '@services/seed/variants';
import type { RequestContext } from '../context';
import { getMarket } from '../localization';
import { memberPercentage } from '../memberDiscounts';
import { findVariant } from '../nodes/product';
import type { Store } from '../store';
import type { Cart, CartLine } from './cart';
import { discounts } from './carts';

export type PricedLine = {
  line: CartLine;
  product: Product;
  variant: Variant;
  unit: Amount;
  subtotal: Amount;
  /** The discount of the best code or of the buyer's tier. */
  discount: Amount;
};

const getPercent = ({ buyer, discountCodes }: Cart, product: Product) =>
  Math.max(
    memberPercentage(product, buyer.customer?.account),
    ...discountCodes.map((code) => discounts[code.toUpperCase()] ?? 0),
  );

/** Returns a cart's currency. It depends on the buyer's country, not on that of the request. */
export const currencyOfCart = ({ buyer, store }: Cart): RequestContext['currency'] =>
  getCurrency(getMarket(store, buyer.countryCode), store.currency);

/** Calculates the current prices of a cart's lines, including products that are no longer sold. */
export const priceLines = (cart: Cart, currentStore: Store): PricedLine[] =>
  cart.lines.flatMap((line) => {
    const current = findVariant({ store: { ...currentStore, products: cart.store.products } }, line.variant);
    if (!current) return [];
    const unit = convertPrice(currencyOfCart(cart), current.variant.price);
    const subtotal = unit * line.quantity;
    return {
      ...current,
      line,
      unit,
      subtotal,
      discount: Math.round((subtotal * getPercent(cart, current.product)) / 100),
    };
  });

export const getTotal = (lines: readonly PricedLine[]): Amount =>
  lines.reduce((sum, { subtotal, discount }) => sum + subtotal - discount, 0);
