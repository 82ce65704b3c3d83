import Big from 'big.js';
import { makeCurrency, voskMoneyToCurrencyValue } from '@/core/utilities/money';
import type { VoskOrder } from '@/records/loyalty/records.generated';

/** Returns the amounts of an order, which add up to its total. Amounts that are zero or unknown are omitted. */
export function getAmounts({ shippingAmount, taxAmount, totalAmount, totalCurrentAmount }: VoskOrder) {
  const shipping = makeCurrency(shippingAmount?.amount, shippingAmount?.currencyCode);
  const tax = makeCurrency(taxAmount?.amount, taxAmount?.currencyCode);
  const total = voskMoneyToCurrencyValue(totalAmount);
  const shippingAndTax = new Big(shipping?.value ?? 0).plus(tax?.value ?? 0);

  const current = voskMoneyToCurrencyValue(totalCurrentAmount);
  const refund = total && current && { ...total, value: current.value.minus(total.value) };
  const subtotal =
    total && shippingAndTax.gt(0) ? { ...total, value: total.value.minus(shippingAndTax) } : undefined;
  return {
    // The total doesn't include what was paid by gift card, so the difference can be negative.
    subtotal: subtotal?.value.gt(0) ? subtotal : undefined,
    shipping: shipping?.value.gt(0) ? shipping : undefined,
    tax: tax?.value.gt(0) ? tax : undefined,
    total,
    // The total also changes when a product is added to the order, or exchanged for a more expensive one.
    refund: refund?.value.lt(0) ? refund : undefined,
  };
}
