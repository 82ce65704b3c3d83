import type { PartialDrawingEntry } from '@/records/loyalty/drawings';
import type { Drawing } from '@/records/loyalty/records.generated';

/** Returns whether a win is picked up in a store. Only wins of online entries are shipped. */
export function isPickup(
  { availabilityType, stores }: Pick<Drawing, 'availabilityType' | 'stores'>,
  { pickupDate, status, store }: PartialDrawingEntry,
): boolean {
  if (status !== 'WON') return false;
  const listed = stores?.edges?.find(({ node }) => node?.id === store?.id)?.node;
  const isInStore = Boolean(store) && (listed?.type ?? store?.type) !== 'ONLINE';
  return availabilityType === 'IN_STORE' || Boolean(pickupDate) || isInStore;
}
