import { voskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { resetShopClients } from '@/customer/cart/resetShopClients';
import { remountScreens } from '@/navigation/container/remountScreens';
import { reportLocale } from '@/reports/attributes/deviceAttributes';
import { removeQueries } from '@/state/query/removeQueries';

/**
 * Removes the loyalty back-end's responses. The member's record stays until a new one has loaded, since it contains the
 * code for the checkout counter.
 */
async function removeVoskData(): Promise<void> {
  const { fill, prefetch, read } = voskCustomerQuery();
  const cached = read();
  await removeQueries(['vosk']);
  if (!cached) return;
  // Puts the record back as stale, without the check for newer changes.
  fill(cached, () => false, { updatedAt: 0 });
  void prefetch();
}

/** Refetches the services' data in the new language, and remounts the screens to update their translations. */
export async function refetchLocalizedData(): Promise<void> {
  try {
    await removeVoskData();
    await reportLocale();
    await resetShopClients();
  } finally {
    remountScreens();
  }
}
