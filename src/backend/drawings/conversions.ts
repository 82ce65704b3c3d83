import Big from 'big.js';
import { defaultCurrency } from '@/commerce/products/money';
import { cleanText } from '@/core/utilities/text';
import type { Money, VoskVariant } from '@/records/loyalty/records.generated';

type Titled = { title: string | null };

const cleanTitle = <P extends Titled>(record: P): P => ({
  ...record,
  title: record.title && cleanText(record.title),
});

export const cleanDrawing = <D extends Titled & { product: Titled | null }>(record: D): D => ({
  ...record,
  title: record.title && cleanText(record.title),
  product: record.product && cleanTitle(record.product),
});

/** Removes zeros at the end of a fraction. Without an amount there is no price. */
const normalizePrice = (price: Money | null): Money | null =>
  price?.amount
    ? { amount: new Big(price.amount).toFixed(), currencyCode: price.currencyCode || defaultCurrency }
    : null;

export const normalizeVariant = (record: VoskVariant): VoskVariant => ({
  ...cleanTitle(record),
  price: normalizePrice(record.price),
});
