import { enteredHereQuery } from '@/backend/drawings/enteredDrawings';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { DRAWING_ENTRY_STATUS } from '@/core/enums/drawings';
import type { EnteredDrawing } from '@/records/loyalty/drawings';
import { useDefinedQuery } from '@/state/query/useDefinedQuery';

/** Stands for an entry that the back-end doesn't list yet. */
const justEntered: EnteredDrawing = { id: '', status: DRAWING_ENTRY_STATUS.registered };

/** The drawings that only this device knows the member to have entered. Nothing until that is known. */
export function useUnlistedEntries(): readonly string[] | undefined {
  const { data: customer, failureCount } = useVoskCustomerQuery();
  const { data: entered } = useDefinedQuery(enteredHereQuery(customer?.id), { enabled: Boolean(customer) });
  // Whoever can't be known for the moment may try to enter: that asks for them again.
  return entered ?? (failureCount > 0 ? [] : undefined);
}

/** The member's entry in a drawing, also one that isn't listed. Nothing until that is known. */
export function useEntry<E>({ drawingEntry, id }: { drawingEntry: E | null; id: string }) {
  const unlisted = useUnlistedEntries();
  if (drawingEntry) return drawingEntry;
  return unlisted && (unlisted.includes(id) ? justEntered : null);
}
