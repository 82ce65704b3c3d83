import type { CurrencyValue } from '@framework/storefront-api/prices';
import { isSizeOption, NO_OPTION } from '@/commerce/products/options';
import { splitTitle } from '@/commerce/products/titles';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';

/* Descriptions of a line, based only on the bag's response: the full product isn't loaded. */

export const getLineTitle = ({ product }: Pick<CorlaCartItem, 'product'>) => splitTitle(product?.title ?? '');

/** Returns the selected options of a variant, with the names and the order of the product's options. */
export const variantToSelectedOptions = ({
  product,
  variant,
}: Pick<CorlaCartItem, 'product' | 'variant'>): [name: string, value: string][] => {
  const selected = Object.values(variant?.optionValues ?? {});
  return (product?.options ?? []).flatMap(({ id, label, values }) => {
    const value = selected.find((candidate) => candidate.label === id)?.value;
    const optionValue = values.find((candidate) => candidate.value === value);
    return label && optionValue?.label ? [[label, optionValue.label]] : [];
  });
};

/** Returns the selected options of a line, such as "Size: 32" and "Length: 30". */
export function getLineOptions(line: Pick<CorlaCartItem, 'product' | 'variant'>): string[] {
  const [first] = Object.values(line.variant?.optionValues ?? {});
  if (!first?.value || first.label === NO_OPTION) return [];
  const selected = variantToSelectedOptions(line);
  const options = selected.length ? selected : [[first.label, first.value] as const];
  return options.map(([name, value]) => {
    const label = isSizeOption({ id: name }) ? i18n.string(keys.cart.size) : name;
    return `${label}: ${value}`;
  });
}

type Prices = { price?: CurrencyValue; originalPrice?: CurrencyValue };

/** Returns the price of a line for a quantity, and the price before discounts. */
export function getLinePrices(
  { quantity: lineQuantity, totalPrice, variant }: Pick<CorlaCartItem, 'quantity' | 'totalPrice' | 'variant'>,
  quantity: number,
): Prices {
  const multiply = (unit?: CurrencyValue): CurrencyValue | undefined =>
    unit && { currencyCode: unit.currencyCode || 'USD', value: unit.value.times(quantity) };
  const unit = variant?.price;
  if (unit && totalPrice && lineQuantity > 0 && totalPrice.currencyCode === unit.currencyCode) {
    const paidUnitPrice = totalPrice.value.div(lineQuantity);
    const isReduced = unit.value.gt(paidUnitPrice);
    if (isReduced)
      return { price: multiply({ ...totalPrice, value: paidUnitPrice }), originalPrice: multiply(unit) };
  }
  return { price: multiply(unit), originalPrice: multiply(variant?.originalPrice) };
}
