import type { DrawingEntry } from './records.generated';

/** A new entry. One that was made online has only an id and a status. */
export type PartialDrawingEntry = Pick<DrawingEntry, 'id' | 'status'> & Partial<DrawingEntry>;

export type DrawingCartResponse = {
  cartCreate: {
    cart: {
      id: string;
      checkoutUrl: string;
      lines: { nodes: readonly { merchandise: { id: string }; quantity: number }[] };
    } | null;
    userErrors: readonly { code: string | null; field: readonly string[] | null; message: string }[];
  } | null;
};
