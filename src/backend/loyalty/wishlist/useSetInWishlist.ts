import { useSelector } from 'react-redux';
import { logError } from '@/core/logging/console';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { analytics } from '@/reports/analytics/analytics';
import { useCustomMutation } from '@/state/query/useCustomMutation';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { refetchGuestWishlist, setInGuestWishlist } from './guestWishlist';
import { refetchVoskWishlist, setInVoskWishlist, showInVoskWishlist } from './memberWishlist';

type Options = {
  /** The section of the feed, for analytics. Without it, changes are not reported. */
  event?: Parameters<typeof analytics.screen.logItemWishlistEvent>[0];
  /** The default product to add or remove. */
  product?: CorlaProduct;
  productId?: string;
};

const useChange = (isMember: boolean, action: 'add' | 'remove') =>
  useCustomMutation<boolean, string>(
    isMember ? ['vosk', `wishlist-${action}`] : ['local', `wishlist-guest-${action}`],
    (id) => (isMember ? setInVoskWishlist : setInGuestWishlist)(id, action === 'add'),
    {
      onSuccess: (isListed, id) =>
        isMember ? showInVoskWishlist(id, isListed === true) : refetchGuestWishlist(),
      // Also runs after a failure, since its outcome may be unknown. The change does not wait for the list.
      onSettled: () => {
        if (isMember) refetchVoskWishlist().catch(logError);
      },
    },
  );

/** Adds and removes products on the shopper's wishlist. */
export function useSetInWishlist({ event, product, productId }: Options = {}) {
  const isMember = useSelector(isAuthenticatedSelector);
  const add = useChange(isMember, 'add');
  const remove = useChange(isMember, 'remove');

  async function setInWishlist(action: 'add' | 'remove', otherId?: string): Promise<void> {
    const id = otherId ?? product?.id ?? productId;
    if (!id) return;
    const isAdded = action === 'add';
    const isListed = await (isAdded ? add : remove).mutateAsync(id);
    // A change that was undone at once was never made, and is not reported.
    if (event && isListed === isAdded) {
      analytics.screen.logItemWishlistEvent(event, isAdded ? 'add_to' : 'remove', product, isMember);
    }
  }

  return { setInWishlist, setInWishlistIsPending: add.isPending || remove.isPending };
}
