import type { DrawingEntry } from './records.generated';

/** A new entry. One that was made online has only an id and a status. */
export type PartialDrawingEntry = Pick<DrawingEntry, 'id' | 'status'> & Partial<DrawingEntry>;
