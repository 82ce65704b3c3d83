import type { DrawingEntryResponse } from '@/records/loyalty/drawings';
import type { DrawingEntry } from '@/records/loyalty/records.generated';
import { normalizeVariant } from './conversions';

/** Converts an entry that was made in a store, and adds its drawing's id. */
export const convertInStoreEntry = (
  entry: DrawingEntry | null | undefined,
  drawingId: string,
): DrawingEntryResponse | undefined =>
  entry
    ? {
        drawingEntryInStoreCreate: {
          drawingEntry: { ...entry, drawingId, variant: entry.variant && normalizeVariant(entry.variant) },
        },
      }
    : undefined;
