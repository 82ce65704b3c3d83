import Big from 'big.js';
import { makeCurrency, updateCurrencyValue, voskMoneyToCurrencyValue } from '@/commerce/products/money';
import type { VoskOrder } from '@/records/loyalty/records.generated';

/** What an order has cost, in parts that add up; a part is left out where there is nothing to tell. */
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
    // What a gift card has paid is not part of the total.
    subtotal: subtotal?.value.gt(0) ? subtotal : undefined,
    shipping: shipping?.value.gt(0) ? shipping : undefined,
    tax: tax?.value.gt(0) ? tax : undefined,
    total,
    refund: refund?.value.eq(0) ? undefined : refund,
  };
}
