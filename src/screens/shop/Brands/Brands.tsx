import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { i18n, keys } from '@/i18n/i18n';
import { QueryContent } from '@/navigation/page/QueryContent/QueryContent';
import { BrandList } from './BrandList';
import { useFavoritesInTime } from './useFavoritesInTime';
import { useMenuBrands } from './useMenuBrands';

/** Every brand from A to Z, and above them a member's favourites. */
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
