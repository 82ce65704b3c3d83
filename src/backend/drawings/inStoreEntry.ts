import Big from 'big.js';
import type { DrawingEntryAnswer } from '@/backend/records/drawings';
import type { Money, VoskVariant } from '@/backend/records/records.generated';
import { defaultCurrency } from '@/commerce/products/money';
import { product } from './conversions';
import type { DrawingEntryInStoreCreateMutation } from './drawings.generated';

/** Without the zeros that end a fraction. */
const normalizePrice = (price: Money | null): Money =>
  price?.amount
    ? { amount: new Big(price.amount).toFixed(), currencyCode: price.currencyCode || defaultCurrency }
    : { amount: '0', currencyCode: defaultCurrency };

const convertVariant = (variant: VoskVariant): VoskVariant => ({
  ...product(variant),
  price: normalizePrice(variant.price),
});

/** The entry made, which also says for what; nothing when none was. */
export function convertInStoreEntry(
  answer: DrawingEntryInStoreCreateMutation | undefined,
  drawingId: string,
): DrawingEntryAnswer | undefined {
  const entry = answer?.drawingEntryInStoreCreate?.drawingEntry;
  if (!entry) return undefined;
  const drawingEntry = { ...entry, drawingId, variant: entry.variant && convertVariant(entry.variant) };
  return { drawingEntryInStoreCreate: { drawingEntry } };
}
