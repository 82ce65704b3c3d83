import type { FetchNextPageOptions } from '@tanstack/react-query';
import { useSelector } from 'react-redux';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import { useFetchAllPages } from '@/state/query/useFetchAllPages';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { guestWishlistQuery } from './guestWishlist';
import { voskWishlistQuery } from './memberWishlist';

/** The products on the shopper's wishlist: the member's own, or the device's while signed out. */
export function useWishlist({ enabled = true } = {}) {
  const isMember = useSelector(isAuthenticatedSelector);
  const guestList = useDefinedQuery(guestWishlistQuery(), { enabled: !isMember });
  const memberList = useDefinedPagedQuery(voskWishlistQuery(), { enabled: enabled && isMember });
  // `products` depends only on the data, not on the queries, which are new at each render: `RecyclingList` requests a
  // page for each new array.
  const { data: guestProducts } = guestList;
  const { data: memberPages } = memberList;
  const products = isMember ? infiniteDataToData(memberPages, getNodes) : (guestProducts ?? undefined);
  const hasNextWishlist = isMember && memberList.hasNextPage;
  // A carousel requests the next page only after a page has added something to it.
  const isLastPageEmpty = getNodes(memberPages?.pages.at(-1)).length === 0;
  useFetchAllPages(memberList, hasNextWishlist && isLastPageEmpty);

  return {
    /** Undefined until a product is found that is sold here, or the list has ended. */
    wishlistProducts: products?.length || !hasNextWishlist ? products : undefined,
    getWishlist: () => (isMember ? memberList.reload() : guestList.refetch()),
    getNextWishlist: async (options?: FetchNextPageOptions) => {
      if (hasNextWishlist) await memberList.fetchNextPage({ ...options, cancelRefetch: false });
    },
    hasNextWishlist,
    wishlistLoading: isMember ? memberList.isLoading || memberList.isFetchingNextPage : guestList.isLoading,
    wishlistError: (isMember ? memberList : guestList).error ?? undefined,
  };
}
