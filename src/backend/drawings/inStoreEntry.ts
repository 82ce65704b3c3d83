import type { DrawingEntryAnswer } from '@/records/loyalty/drawings';
import type { DrawingEntry } from '@/records/loyalty/records.generated';
import { variant } from './conversions';

/** The entry as the store holds it, which also says for what; nothing when there is none. */
export const convertInStoreEntry = (
  entry: DrawingEntry | null | undefined,
  drawingId: string,
): DrawingEntryAnswer | undefined =>
  entry
    ? {
        drawingEntryInStoreCreate: {
          drawingEntry: { ...entry, drawingId, variant: entry.variant && variant(entry.variant) },
        },
      }
    : undefined;
