import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { useIsTrueFor } from '@/core/utilities/useIsTrueFor';
import { useMember } from '@/customer/account/useMember';
import { QueryContent } from '@/navigation/page/QueryContent';
import { BrandList } from './BrandList';
import { useMenuBrands } from './useMenuBrands';

const FAVORITES_TIMEOUT_MS = 5 * ONE_SECOND_IN_MS;

/** All brands from A to Z, below a member's favorites. */
export default function Brands() {
  const { favoriteBrands = [], query } = useMenuBrands();
  const { status } = useMember();
  const { isLoading: isCustomerLoading } = useVoskCustomerQuery();
  const isLoading = status === 'loading' || isCustomerLoading;
  const isLate = useIsTrueFor(isLoading, FAVORITES_TIMEOUT_MS);
  // Favorites that loaded after the list would push it down.
  const isPending = isLoading && !isLate;
  return (
    <ScreenWrapper scroll={false} showTopDivider>
      <QueryContent query={isPending ? { ...query, data: undefined } : query}>
        {(brands) => <BrandList brands={brands} favoriteBrands={favoriteBrands} />}
      </QueryContent>
    </ScreenWrapper>
  );
}
