import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { i18n, keys } from '@/i18n/i18n';
import { Error503 } from '@/navigation/page/Error503/Error503';
import { invalidateQueries } from '@/state/query';
import { BrandList } from './BrandList';
import { useMenuBrands } from './useMenuBrands';

const retry = () => invalidateQueries(['shopify', 'menu']);

/** Every brand from A to Z, and above them a member's favourites. */
export default function Brands() {
  const { brands, brandsHaveFailed, favoriteBrands = [] } = useMenuBrands();
  const renderBrands = () => {
    if (!brands) return <LoadingScreen />;
    if (!brands.length && brandsHaveFailed) return <Error503 hideHeader onRetryPress={retry} />;
    return <BrandList brands={brands} favoriteBrands={favoriteBrands} />;
  };
  return (
    <ScreenWrapper scroll={false} sentryLabel={i18n.string(keys.screenIds.brands)} showTopDivider>
      {renderBrands()}
    </ScreenWrapper>
  );
}
