import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { useIsTrueFor } from '@/core/utilities/useIsTrueFor';
import { useMember } from '@/customer/account/useMember';
import { i18n, keys } from '@/i18n/i18n';
import { QueryContent } from '@/navigation/page/QueryContent/QueryContent';
import { BrandList } from './BrandList';
import { useMenuBrands } from './useMenuBrands';

const FAVORITES_TIMEOUT_MS = 5 * ONE_SECOND_IN_MS;

/**
 * Delays the list of brands for a few seconds while the favorites above it load. Favorites that load later stay hidden
 * until the shopper leaves the page, so that the list doesn't move while they press.
 */
function useFavoritesTimeout(): { isPending: boolean; hasTimedOut: boolean } {
  const { status } = useMember();
  const { isLoading: isCustomerLoading } = useVoskCustomerQuery();
  const isLoading = status === 'loading' || isCustomerLoading;
  const isFocused = useIsFocused();
  const [hasTimedOut, setTimedOut] = useState(false);
  const isLate = useIsTrueFor(isLoading, FAVORITES_TIMEOUT_MS);
  if (isLate && !hasTimedOut) setTimedOut(true);
  if (hasTimedOut && !isLoading && !isFocused) setTimedOut(false);
  return { isPending: isLoading && !hasTimedOut, hasTimedOut };
}

/** All brands from A to Z, below a member's favorites. */
export default function Brands() {
  const { favoriteBrands = [], query } = useMenuBrands();
  const { isPending, hasTimedOut } = useFavoritesTimeout();
  return (
    <ScreenWrapper scroll={false} sentryLabel={i18n.string(keys.screenIds.brands)} showTopDivider>
      <QueryContent query={isPending ? { ...query, data: undefined } : query}>
        {(brands) => (
          <BrandList brands={brands} favoriteBrands={favoriteBrands} showsFavorites={!hasTimedOut} />
        )}
      </QueryContent>
    </ScreenWrapper>
  );
}
