import { logError } from '@/core/logging/console';
import { runMutation } from '@/state/query/useCustomMutation';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { store } from '@/state/store';
import { refetchGuestWishlist, setInGuestWishlist } from './guestWishlist';
import { refetchVoskWishlist, setInVoskWishlist, showInVoskWishlist } from './memberWishlist';

/**
 * Adds a product to the shopper's wishlist, or removes it. Returns whether it is on the list in the end: a newer press
 * may have changed that.
 */
export async function setInWishlist(productId: string, isWanted: boolean): Promise<boolean> {
  const action = isWanted ? 'add' : 'remove';
  if (!isAuthenticatedSelector(store.getState())) {
    const isListed = await runMutation(['local', `wishlist-guest-${action}`], productId, () =>
      setInGuestWishlist(productId, isWanted),
    );
    await refetchGuestWishlist();
    return isListed;
  }
  try {
    const isListed = await runMutation(['vosk', `wishlist-${action}`], productId, () =>
      setInVoskWishlist(productId, isWanted),
    );
    showInVoskWishlist(productId, isListed);
    return isListed;
  } finally {
    // Also after a failure, since its outcome may be unknown. The change does not wait for the list.
    refetchVoskWishlist().catch(logError);
  }
}
