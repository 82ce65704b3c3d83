import type { CurrencyValue } from '@/core/utilities/money';

/** What the drawing thunks answer. */

export type DrawingEntryAnswer = {
  drawingEntryInStoreCreate?: { drawingEntry?: { id: string } | null } | null;
};

export type StoresAnswer = { stores?: { nodes: readonly { id: string }[] } | null };

export type DrawingCartAnswer = { cartCreate?: { cart?: { id: string } | null } | null };

/** The lowest price of a product's variants, by the product's id. */
export type DrawingPrices = Readonly<Record<string, CurrencyValue>>;
