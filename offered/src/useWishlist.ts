import { setInWishlist } from '@/backend/loyalty/wishlist/setInWishlist';
import { useIsInWishlist } from '@/backend/loyalty/wishlist/useIsInWishlist';
import { useWishlist as useWishlistProducts } from '@/backend/loyalty/wishlist/useWishlist';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { analytics } from '@/reports/analytics/analytics';
import { useCustomMutation } from '@/state/query/useCustomMutation';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { store } from '@/state/store';

type Options = {
  enabled?: boolean;
  /** The section of the feed, for analytics. Without it, changes are not reported. */
  event?: Parameters<typeof analytics.screen.logItemWishlistEvent>[0];
  /** The default product to add or remove. */
  product?: CorlaProduct;
  productId?: string;
};

type Action = 'add' | 'remove';

/** The shopper's wishlist, with the state and the change of one product. */
export function useWishlist({ enabled = true, event, product, productId }: Options = {}) {
  const ownId = product?.id ?? productId;
  const change = useCustomMutation<void, { action: Action; id: string }>(
    ['wishlist-change'],
    async ({ action, id }) => {
      const isAdded = action === 'add';
      const isListed = await setInWishlist(id, isAdded);
      const isMember = isAuthenticatedSelector(store.getState());
      // A change that was undone at once was never made, and is not reported.
      if (event && isListed === isAdded)
        analytics.screen.logItemWishlistEvent(event, isAdded ? 'add_to' : 'remove', product, isMember);
    },
  );
  return {
    ...useWishlistProducts({ enabled }),
    isInWishlist: useIsInWishlist(enabled ? ownId : undefined),
    setInWishlist: async (action: Action, id = ownId): Promise<void> => {
      if (id) await change.mutateAsync({ action, id });
    },
    setInWishlistIsPending: change.isPending,
  };
}
