import { ONE_SECOND_IN_MS } from '@/core/constants';
import { attempt } from '@/core/utilities/attempt';
import { withTimeout } from '@/core/utilities/timing';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { getUnpaidEntries, keepPaidCart, type UnpaidEntry } from './enteredDrawings';

/** Timeout of the drawings stores. */
const STORE_TIMEOUT_MS = 5 * ONE_SECOND_IN_MS;

async function look(entry: UnpaidEntry): Promise<void> {
  const { drawingsShopifyDataSourcePromise } = await import('@/commerce/storefront/freshDataSources');
  const store = await drawingsShopifyDataSourcePromise(entry.region);
  if (await store.findDrawingCart(entry.cartId)) return;
  await keepPaidCart(entry);
  void invalidateQueries(['vosk', 'drawings', 'my-drawings']);
}

/**
 * Records the entries that were paid for without the app's knowledge: it was closed meanwhile, or the checkout's last
 * page was lost. The only sign is that their carts are gone from the store. Returns the ids of the carts for which the
 * store didn't respond.
 */
export async function noteMissedPayments(): Promise<ReadonlySet<string>> {
  const entries = await getUnpaidEntries();
  const unsure = new Set(entries.map(({ cartId }) => cartId));
  const looked = entries.map((entry) =>
    attempt(async () => {
      await look(entry);
      unsure.delete(entry.cartId);
    }),
  );
  await attempt(() =>
    withTimeout(Promise.all(looked), STORE_TIMEOUT_MS, 'The drawings store does not respond.'),
  );
  return unsure;
}
