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

const LATE_AFTER_MS = 5 * ONE_SECOND_IN_MS;

/**
 * The member's favorites are above the list of brands, which waits a few seconds for them. If they arrive later, they
 * stay hidden until the shopper has left the page, since the list would move while they press.
 */
function useFavoritesInTime(): { isAwaited: boolean; isMissed: boolean } {
  const { status } = useMember();
  const { isLoading: isReading } = useVoskCustomerQuery();
  const isLoading = status === 'loading' || isReading;
  const isFocused = useIsFocused();
  const [isMissed, setMissed] = useState(false);
  const isLate = useIsTrueFor(isLoading, LATE_AFTER_MS);
  if (isLate && !isMissed) setMissed(true);
  if (isMissed && !isLoading && !isFocused) setMissed(false);
  return { isAwaited: isLoading && !isMissed, isMissed };
}

/** All brands from A to Z, below a member's favorites. */
export default function Brands() {
  const { favoriteBrands = [], query } = useMenuBrands();
  const { isAwaited, isMissed } = useFavoritesInTime();
  return (
    <ScreenWrapper scroll={false} sentryLabel={i18n.string(keys.screenIds.brands)} showTopDivider>
      <QueryContent query={isAwaited ? { ...query, data: undefined } : query}>
        {(brands) => <BrandList brands={brands} favoriteBrands={favoriteBrands} showsFavorites={!isMissed} />}
      </QueryContent>
    </ScreenWrapper>
  );
}
