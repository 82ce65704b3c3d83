import { useSelector } from 'react-redux';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { useDefinedPages } from '@/state/query/definePagedQuery';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { guestWishlistQuery } from './guestWishlist';
import { type ListedProduct, voskWishlistQuery } from './memberWishlist';
import { useIsInWishlist } from './useIsInWishlist';
import { useSetInWishlist } from './useSetInWishlist';

type Options = Parameters<typeof useSetInWishlist>[0] & { enabled?: boolean };

/** Tells the shop's records from the back-end's, which don't know whether a product can be bought. */
const isFromShop = (product: ListedProduct): product is CorlaProduct =>
  Boolean(product.variants?.some((variant) => 'available' in variant && variant.available !== undefined));

/**
 * The shopper's wishlist: the member's own, or the device's while signed out. For a heart alone, use `useIsInWishlist`
 * and `useSetInWishlist`.
 */
export function useWishlist({ enabled = true, ...wish }: Options = {}) {
  const isMember = useSelector(isAuthenticatedSelector);
  const guestList = useDefinedQuery(guestWishlistQuery(), { enabled: !isMember });
  const memberList = useDefinedPages(voskWishlistQuery(), { enabled: enabled && isMember });
  const isInWishlist = useIsInWishlist(enabled ? (wish.product?.id ?? wish.productId) : undefined);
  const products: ListedProduct[] | null | undefined = isMember
    ? infiniteDataToData(memberList.data, getNodes)
    : guestList.data;
  return {
    ...useSetInWishlist(wish),
    isInWishlist,
    /** Leaves out products that aren't sold here. */
    wishlistProducts: products?.filter(isFromShop),
    getWishlist: () => (isMember ? memberList : guestList).refetch(),
    getNextWishlist: async () => (isMember ? memberList.fetchNextPage({ cancelRefetch: false }) : undefined),
    hasNextWishlist: memberList.hasNextPage,
    wishlistLoading: isMember ? memberList.isLoading || memberList.isFetchingNextPage : guestList.isLoading,
    wishlistError: (isMember ? memberList : guestList).error ?? undefined,
  };
}
