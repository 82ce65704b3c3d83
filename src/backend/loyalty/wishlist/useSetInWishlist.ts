import { useSelector } from 'react-redux';
import { logError } from '@/core/logging/console';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { analytics } from '@/reports/analytics/analytics';
import { useCustomMutation } from '@/state/query/useCustomMutation';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { refreshGuestWishlist, setInGuestWishlist } from './guestWishlist';
import { refreshVoskWishlist, setInVoskWishlist, showInVoskWishlist } from './memberWishlist';

type Options = {
  /** Where in the feed the wishes are made; without it they are not reported. */
  event?: Parameters<typeof analytics.screen.logItemWishlistEvent>[0];
  /** What is wished for unless something else is named. */
  product?: CorlaProduct;
  productId?: string;
};

const useChange = (isMember: boolean, action: 'add' | 'remove') =>
  useCustomMutation<boolean, string>(
    isMember ? ['vosk', `wishlist-${action}`] : ['local', `wishlist-guest-${action}`],
    (id) => (isMember ? setInVoskWishlist : setInGuestWishlist)(id, action === 'add'),
    {
      onSuccess: (isThere, id) =>
        isMember ? showInVoskWishlist(id, isThere === true) : refreshGuestWishlist(),
      // A failure may leave open what has become of it. Nobody waits for the list.
      onSettled: () => {
        if (isMember) refreshVoskWishlist().catch(logError);
      },
    },
  );

/** Puts products on the shopper's wishlist and takes them off it: a change is pending until every heart shows it. */
export function useSetInWishlist({ event, product, productId }: Options = {}) {
  const isMember = useSelector(isAuthenticatedSelector);
  const add = useChange(isMember, 'add');
  const remove = useChange(isMember, 'remove');

  async function setInWishlist(action: 'add' | 'remove', given?: string): Promise<void> {
    const id = given ?? product?.id ?? productId;
    if (!id) return;
    const isAdded = action === 'add';
    const isThere = await (isAdded ? add : remove).mutateAsync(id);
    // A wish that was taken back at once was never made.
    if (event && isThere === isAdded) {
      analytics.screen.logItemWishlistEvent(event, isAdded ? 'add_to' : 'remove', product, isMember);
    }
  }

  return { setInWishlist, setInWishlistIsPending: add.isPending || remove.isPending };
}
