import { useSelector } from 'react-redux';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { guestWishlistIdsQuery } from './guestWishlist';
import { voskWishlistIdsQuery } from './memberWishlist';
import { productMatchesIdentifier } from './productMatchesIdentifier';

/**
 * Returns whether a product is on the shopper's wishlist, or undefined while loading. The component renders again only
 * when this changes for its own product.
 */
export function useIsInWishlist(identifier: string | undefined): boolean | undefined {
  const isMember = useSelector(isAuthenticatedSelector);
  const { data } = useDefinedQuery(isMember ? voskWishlistIdsQuery() : guestWishlistIdsQuery(), {
    enabled: identifier !== undefined,
    select: (products) => (identifier ? products?.some(productMatchesIdentifier(identifier)) : undefined),
  });
  return data;
}
