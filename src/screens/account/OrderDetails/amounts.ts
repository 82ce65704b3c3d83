import Big from 'big.js';
import { makeCurrency, updateCurrencyValue, voskMoneyToCurrencyValue } from '@/commerce/products/money';
import type { VoskOrder } from '@/records/loyalty/records.generated';

/** The amounts of an order: parts that add up to its total. A part that is zero or unknown is left out. */
export function getAmounts({ shippingAmount, taxAmount, totalAmount, totalCurrentAmount }: VoskOrder) {
  const shipping = makeCurrency(shippingAmount?.amount, shippingAmount?.currencyCode);
  const tax = makeCurrency(taxAmount?.amount, taxAmount?.currencyCode);
  const total = voskMoneyToCurrencyValue(totalAmount);
  const extra = new Big(shipping?.value ?? 0).plus(tax?.value ?? 0);

  const kept = voskMoneyToCurrencyValue(totalCurrentAmount);
  const refund = total && kept && updateCurrencyValue(total, kept.value.minus(total.value));
  const subtotal = extra.gt(0) ? updateCurrencyValue(total, total?.value.minus(extra)) : undefined;
  return {
    // The total lacks the part that a gift card has paid, so the difference can be negative.
    subtotal: subtotal?.value.gt(0) ? subtotal : undefined,
    shipping: shipping?.value.gt(0) ? shipping : undefined,
    tax: tax?.value.gt(0) ? tax : undefined,
    total,
    // The total also changes when something is added to the order, or exchanged for something dearer.
    refund: refund?.value.lt(0) ? refund : undefined,
  };
}
