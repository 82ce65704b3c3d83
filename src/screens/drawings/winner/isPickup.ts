import type { EnteredDrawing } from '@/records/loyalty/drawings';
import type { Drawing } from '@/records/loyalty/records.generated';

/** Whether what an entry has won waits in a store. Everything else is shipped. */
export function isPickup({ stores }: Pick<Drawing, 'stores'>, { status, store }: EnteredDrawing): boolean {
  const listed = stores?.edges?.find(({ node }) => node?.id === store?.id)?.node;
  return status === 'WON' && (listed?.type ?? store?.type) === 'RETAIL';
}
