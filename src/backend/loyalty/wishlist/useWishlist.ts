import { useSelector } from 'react-redux';
import type { CorlaProduct } from '@/commerce/records/CorlaProduct';
import { infiniteDataToData, useFetchAllPages } from '@/state/query';
import { accountSelector } from '@/state/selectors/account';
import { analytics } from '@/state/session/analytics/analytics';
import {
  useGuestWishlistAddMutation,
  useGuestWishlistQuery,
  useGuestWishlistRemoveMutation,
} from './guestWishlist';
import {
  type ListedProduct,
  useVoskWishlistAddMutation,
  useVoskWishlistQuery,
  useVoskWishlistRemoveMutation,
} from './memberWishlist';
import { productMatchesIdentifier } from './productMatchesIdentifier';

type Options = {
  enabled?: boolean;
  /** Where in the feed the wishes are made; without it they are not reported. */
  event?: Parameters<typeof analytics.screen.logItemWishlistEvent>[0];
  product?: CorlaProduct;
  productId?: string;
};

/** Only the shop says whether something can be bought. */
const isFromShop = (product: ListedProduct): product is CorlaProduct =>
  Boolean(product.variants?.some((variant) => 'available' in variant && variant.available !== undefined));

/** The shopper's wishlist: the customer's own, or while signed out the device's. */
export function useWishlist({ enabled = true, event, product, productId }: Options = {}) {
  const isSignedIn = Boolean(useSelector(accountSelector));
  const guestList = useGuestWishlistQuery();
  const memberList = useVoskWishlistQuery({ enabled });
  const guestAdd = useGuestWishlistAddMutation();
  const guestRemove = useGuestWishlistRemoveMutation();
  const memberAdd = useVoskWishlistAddMutation();
  const memberRemove = useVoskWishlistRemoveMutation();

  // Whether a product is on the list is known only once all of it has been read.
  useFetchAllPages({
    ...memberList,
    enabled: enabled && productId !== undefined,
    // All of a screen's products ask for the same page.
    fetchNextPage: () => memberList.fetchNextPage({ cancelRefetch: false }),
  });

  const identifier = product?.id ?? productId;
  const products: ListedProduct[] | null | undefined = isSignedIn
    ? infiniteDataToData(memberList.data, (page) => page?.edges.map(({ node }) => node))
    : guestList.data;

  const setInWishlist = async (action: 'add' | 'remove', id = identifier): Promise<void> => {
    if (!id) return;
    const isAdded = action === 'add';
    const [add, remove] = isSignedIn ? [memberAdd, memberRemove] : [guestAdd, guestRemove];
    await (isAdded ? add : remove).mutateAsync(id);
    if (event) {
      analytics.screen.logItemWishlistEvent(event, isAdded ? 'add_to' : 'remove', product, isSignedIn);
    }
  };

  return {
    /** Without what isn't for sale here. */
    wishlistProducts: products?.filter(isFromShop),
    isInWishlist: identifier && products ? products.some(productMatchesIdentifier(identifier)) : undefined,
    setInWishlist,
    setInWishlistIsPending: [guestAdd, guestRemove, memberAdd, memberRemove].some(
      ({ isPending }) => isPending,
    ),
    getWishlist: () => (isSignedIn ? memberList : guestList).refetch(),
    getNextWishlist: async () => (isSignedIn ? memberList.fetchNextPage() : undefined),
    hasNextWishlist: memberList.hasNextPage,
    wishlistLoading: isSignedIn ? memberList.isLoading || memberList.isFetchingNextPage : guestList.isLoading,
    wishlistError: (isSignedIn ? memberList : guestList).error ?? undefined,
  };
}
