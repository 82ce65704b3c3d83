import { enteredHereQuery } from '@/backend/drawings/enteredDrawings';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { DRAWING_ENTRY_STATUS } from '@/core/enums/drawings';
import type { EnteredDrawing } from '@/records/loyalty/drawings';
import { useDefinedQuery } from '@/state/query/defineQuery';

/** Stands for an entry that the back-end doesn't list yet. */
const justEntered: EnteredDrawing = { id: '', status: DRAWING_ENTRY_STATUS.registered };

/** The drawings entered on this device, which the back-end may not list yet. Undefined until they have been read. */
function useUnlistedEntries(): readonly string[] | undefined {
  const { data: customer, failureCount } = useVoskCustomerQuery();
  const { data: entered } = useDefinedQuery(enteredHereQuery(customer?.id), { enabled: Boolean(customer) });
  // Without the member's record no entries are assumed: an attempt to enter reads the record again.
  return entered ?? (failureCount > 0 ? [] : undefined);
}

/** Prefetches what `useEntry` needs, while the drawings themselves are being read. */
export function useEntryPrefetch(): void {
  useVoskCustomerQuery();
}

/** The member's entry in a drawing, or null. Undefined until the app knows whether there is one. */
export function useEntry<E>({ drawingEntry, id }: { drawingEntry: E | null; id: string }) {
  const unlisted = useUnlistedEntries();
  if (drawingEntry) return drawingEntry;
  return unlisted && (unlisted.includes(id) ? justEntered : null);
}
