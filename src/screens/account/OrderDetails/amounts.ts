import Big from 'big.js';
import { makeCurrency, updateCurrencyValue, voskMoneyToCurrencyValue } from '@/commerce/products/money';
import type { VoskOrder } from '@/records/loyalty/records.generated';

/** The amounts of an order: parts that add up to its total. A part that is zero or unknown is left out. */
export function getAmounts({ shippingAmount, taxAmount, totalAmount, totalCurrentAmount }: VoskOrder) {
  const shipping = makeCurrency(shippingAmount?.amount, shippingAmount?.currencyCode);
  const tax = makeCurrency(taxAmount?.amount, taxAmount?.currencyCode);
  const total = makeCurrency(totalAmount?.amount, totalAmount?.currencyCode);
  const extra = new Big(shipping?.value ?? 0).plus(tax?.value ?? 0);

  const paid = voskMoneyToCurrencyValue(totalAmount);
  const kept = voskMoneyToCurrencyValue(totalCurrentAmount);
  const refund = paid && kept && updateCurrencyValue(paid, kept.value.minus(paid.value));
  const subtotal = extra.gt(0) ? updateCurrencyValue(total, total?.value.minus(extra)) : undefined;
  return {
    // The total lacks the part that a gift card has paid, so the difference can be negative.
    subtotal: subtotal?.value.gt(0) ? subtotal : undefined,
    shipping: shipping?.value.gt(0) ? shipping : undefined,
    tax: tax?.value.gt(0) ? tax : undefined,
    total,
    refund: refund?.value.eq(0) ? undefined : refund,
  };
}
