import { enteredOnDeviceQuery } from '@/backend/drawings/enteredDrawings';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { DRAWING_ENTRY_STATUS } from '@/core/enums/drawings';
import type { PartialDrawingEntry } from '@/records/loyalty/drawings';
import { useDefinedQuery } from '@/state/query/defineQuery';

/** A placeholder for an entry that the back-end doesn't list yet. */
const unlistedEntry: PartialDrawingEntry = { id: '', status: DRAWING_ENTRY_STATUS.registered };

/**
 * Returns the drawings entered on this device, which the back-end may not list yet. `undefined` until they have loaded.
 */
function useUnlistedEntries(): readonly string[] | undefined {
  const { data: membership, failureCount } = useVoskCustomerQuery();
  const { data: entered } = useDefinedQuery(enteredOnDeviceQuery(membership?.id), {
    enabled: Boolean(membership),
  });
  // Without the member's record, no entries are assumed: an attempt to enter loads the record again.
  return entered ?? (failureCount > 0 ? [] : undefined);
}

/** Prefetches the data for `useEntry`, while the drawings themselves are loading. */
export function useEntryPrefetch(): void {
  useVoskCustomerQuery();
}

/** Returns the member's entry in a drawing, or `null`. `undefined` until it is known whether there is one. */
export function useEntry<E>({ drawingEntry, id }: { drawingEntry: E | null; id: string }) {
  const unlisted = useUnlistedEntries();
  if (drawingEntry) return drawingEntry;
  return unlisted && (unlisted.includes(id) ? unlistedEntry : null);
}
