import type { Money } from '@framework/storefront-api/schema.generated';
import type { DrawingEntry, Store } from './records.generated';

/** What the drawing thunks leave in the store. */

/** An entry just made; of one that was made online the app knows no more than that. */
export type EnteredDrawing = Pick<DrawingEntry, 'id' | 'status'> &
  Partial<DrawingEntry> & { drawingId?: string };

export type DrawingEntryAnswer = { drawingEntryInStoreCreate: { drawingEntry: EnteredDrawing } };

export type DrawingEntriesAnswer = { drawingEntries?: { nodes?: readonly DrawingEntry[] } };

export type StoresAnswer = { stores: { nodes: readonly Store[] | null } | null };

export type DrawingCartAnswer = {
  cartCreate: {
    cart: {
      id: string;
      checkoutUrl: string;
      lines: { nodes: readonly { merchandise: { id: string } }[] };
    } | null;
    userErrors: readonly { field: readonly string[] | null; message: string }[];
  } | null;
};

/** The lowest price of each product at the drawings store, by the product's id. */
export type DrawingPrices = Readonly<Record<string, Money>>;
