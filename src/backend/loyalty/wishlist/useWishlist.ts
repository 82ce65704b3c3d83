import { useSelector } from 'react-redux';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { useDefinedPages } from '@/state/query/definePagedQuery';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import { useFetchAllPages } from '@/state/query/useFetchAllPages';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { guestWishlistQuery } from './guestWishlist';
import { type ListedProduct, voskWishlistQuery } from './memberWishlist';
import { useIsInWishlist } from './useIsInWishlist';
import { useSetInWishlist } from './useSetInWishlist';

type Options = Parameters<typeof useSetInWishlist>[0] & { enabled?: boolean };

/** Tells the shop's records from the back-end's, which don't know whether a product can be bought. */
const isFromShop = (product: ListedProduct): product is CorlaProduct =>
  Boolean(product.variants?.some((variant) => 'available' in variant && variant.available !== undefined));

/** Leaves out products that aren't sold here. */
const getSold = (products: readonly ListedProduct[] | null | undefined) => products?.filter(isFromShop);

/**
 * The shopper's wishlist: the member's own, or the device's while signed out. For a heart alone, use `useIsInWishlist`
 * and `useSetInWishlist`.
 */
export function useWishlist({ enabled = true, ...item }: Options = {}) {
  const isMember = useSelector(isAuthenticatedSelector);
  const guestList = useDefinedQuery(guestWishlistQuery(), { enabled: !isMember });
  const memberList = useDefinedPages(voskWishlistQuery(), { enabled: enabled && isMember });
  const isInWishlist = useIsInWishlist(enabled ? (item.product?.id ?? item.productId) : undefined);
  const products = getSold(isMember ? infiniteDataToData(memberList.data, getNodes) : guestList.data);
  const hasNextWishlist = isMember && memberList.hasNextPage;
  const isSeeking = products?.length === 0 && hasNextWishlist;
  useFetchAllPages(memberList, isSeeking);

  /** Reads on until there is something new to show, or the list ends. */
  async function getNextWishlist(): Promise<void> {
    const readOn = () => memberList.fetchNextPage({ cancelRefetch: false });
    let list: Pick<typeof memberList, 'data' | 'hasNextPage' | 'isError'> = memberList;
    while (isMember && list.hasNextPage) {
      list = await readOn();
      // Nothing comes behind a favourite that was taken off, until the list has been read again.
      if (list.isError && (await memberList.refetch()).isSuccess) list = await readOn();
      const count = getSold(infiniteDataToData(list.data, getNodes))?.length ?? 0;
      if (list.isError || count > (products?.length ?? 0)) return;
    }
  }
  return {
    ...useSetInWishlist(item),
    isInWishlist,
    /** Nothing until a product is found that is sold here, or the list has ended. */
    wishlistProducts: isSeeking ? undefined : products,
    getWishlist: () => (isMember ? memberList.reload() : guestList.refetch()),
    getNextWishlist,
    hasNextWishlist,
    wishlistLoading: isMember ? memberList.isLoading || memberList.isFetchingNextPage : guestList.isLoading,
    wishlistError: (isMember ? memberList : guestList).error ?? undefined,
  };
}
