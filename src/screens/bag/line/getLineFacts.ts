import type { CurrencyValue } from '@framework/storefront-api/prices';
import { splitTitle } from '@/commerce/products/titles';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';

/** What a line of the bag says of itself, without the shop's own record of its product. */

export const getLineTitle = ({ product }: Pick<CorlaCartItem, 'product'>) => splitTitle(product?.title ?? '');

/** Each choice that makes the variant, by the names that the product gives the option and the choice. */
export const variantToSelectedOptions = ({
  product,
  variant,
}: Pick<CorlaCartItem, 'product' | 'variant'>): [option: string, choice: string][] =>
  Object.values(variant?.optionValues ?? {}).flatMap(({ label, value }) => {
    const option = product?.options.find(({ id }) => id === label);
    const choice = option?.values.find((candidate) => candidate.value === value);
    return option?.label && choice?.label ? [[option.label, choice.label]] : [];
  });

/** The platform's name for the only option of what comes in one form. */
const NO_OPTION = 'Title';

export function getLineSize(line: Pick<CorlaCartItem, 'product' | 'variant'>): string | undefined {
  const [first] = Object.values(line.variant?.optionValues ?? {});
  if (!first || first.label === NO_OPTION) return undefined;
  const choices = variantToSelectedOptions(line).map(([, choice]) => choice);
  return choices.join(' / ') || first.value || undefined;
}

type Prices = { price?: CurrencyValue; originalPrice?: CurrencyValue };

/** What so many of a line cost, and what they would without a reduction. */
export function getLinePrices(
  { quantity: counted, totalPrice, variant }: Pick<CorlaCartItem, 'quantity' | 'totalPrice' | 'variant'>,
  quantity: number,
): Prices {
  const times = (unit?: CurrencyValue): CurrencyValue | undefined =>
    unit && { currencyCode: unit.currencyCode || 'USD', value: unit.value.times(quantity) };
  const unit = variant?.price;
  if (unit && totalPrice && counted > 0 && totalPrice.currencyCode === unit.currencyCode) {
    const paid = totalPrice.value.div(counted);
    const isReduced = unit.value.gt(paid);
    if (isReduced) return { price: times({ ...totalPrice, value: paid }), originalPrice: times(unit) };
  }
  return { price: times(unit), originalPrice: times(variant?.originalPrice) };
}
