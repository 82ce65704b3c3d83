import { ONE_SECOND_IN_MS } from '@/core/constants';
import { attempt } from '@/core/utilities/attempt';
import { withTimeout } from '@/core/utilities/timing';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { getUnconfirmedEntries, markCartPaid, type UnconfirmedEntry } from './enteredDrawings';

/** Timeout of the drawings stores. */
const STORE_TIMEOUT_MS = 5 * ONE_SECOND_IN_MS;

async function checkEntry(entry: UnconfirmedEntry): Promise<void> {
  const { findDrawingCart } = await import('@/commerce/storefront/drawingsStore');
  if (await findDrawingCart(entry.cartId, entry.region)) return;
  await markCartPaid(entry);
  void invalidateQueries(['vosk', 'drawings', 'my-drawings']);
}

/**
 * Finds entries that were paid for while the app was closed, or whose confirmation page was lost. Their carts no longer
 * exist at the store. Returns the ids of the carts that could not be checked.
 */
export async function recordUnnoticedPayments(): Promise<ReadonlySet<string>> {
  const entries = await getUnconfirmedEntries();
  const uncertainCartIds = new Set(entries.map(({ cartId }) => cartId));
  const checks = entries.map((entry) =>
    attempt(async () => {
      await checkEntry(entry);
      uncertainCartIds.delete(entry.cartId);
    }),
  );
  await attempt(() =>
    withTimeout(Promise.all(checks), STORE_TIMEOUT_MS, 'The drawings store does not respond.'),
  );
  return uncertainCartIds;
}
