import type { CurrencyValue } from '@framework/storefront-api/prices';
import { splitTitle } from '@/commerce/products/lookUps';
import { isSizeOption, NO_OPTION } from '@/commerce/products/options';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';

/* Descriptions of a line, based only on the bag's response: the full product isn't loaded. */

export const getLineTitle = ({ product }: Pick<CorlaCartItem, 'product'>) => splitTitle(product?.title ?? '');

/** Returns the selected options of a line, such as "Size: 32" and "Length: 30". */
export const getLineOptions = ({ variant }: Pick<CorlaCartItem, 'variant'>): string[] =>
  Object.entries(variant?.optionValues ?? {})
    .filter(([id]) => id !== NO_OPTION)
    .map(([id, { label }]) => `${isSizeOption({ id }) ? i18n.string(keys.cart.size) : id}: ${label}`);

type Prices = { price?: CurrencyValue; originalPrice?: CurrencyValue };

/** Returns the price of a line for a quantity, and the price before discounts. */
export function getLinePrices(
  { quantity: lineQuantity, totalPrice, variant }: Pick<CorlaCartItem, 'quantity' | 'totalPrice' | 'variant'>,
  quantity: number,
): Prices {
  const multiply = (unit?: CurrencyValue): CurrencyValue | undefined =>
    unit && { ...unit, value: unit.value.times(quantity) };
  const unit = variant?.price;
  if (unit && totalPrice && lineQuantity > 0 && totalPrice.currencyCode === unit.currencyCode) {
    const paidUnitPrice = totalPrice.value.div(lineQuantity);
    const isReduced = unit.value.gt(paidUnitPrice);
    if (isReduced)
      return { price: multiply({ ...totalPrice, value: paidUnitPrice }), originalPrice: multiply(unit) };
  }
  return { price: multiply(unit), originalPrice: multiply(variant?.originalPrice) };
}
