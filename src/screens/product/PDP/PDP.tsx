import { ScrollView } from 'react-native';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { i18n, keys } from '@/i18n/i18n';
import { Error503 } from '@/navigation/page/Error503/Error503';
import { ComingSoonComponent } from './ComingSoonComponent';
import { PDPComponent } from './PDPComponent';
import { PDPDataContext } from './PDPDataContext';
import { PDPGhost } from './PDPGhost';
import { PDPHeader } from './PDPHeader';
import { type PDPData, usePDP } from './usePDP';

type PDPRouteParams = { id?: string; productId?: string | number; categoryId?: string | number };

/** The page of a product, which every tab has. */
export default function PDP({ params }: { params: PDPRouteParams }) {
  const productId = String(params.productId ?? params.id ?? '');
  const data = usePDP(productId);
  const { isMatchingId, isVisible, product } = data;
  return (
    <PDPDataContext value={data}>
      <ScreenWrapper scroll={false} sentryLabel={i18n.string(keys.screenIds.PDP)} wrapInSafeArea>
        {product && isMatchingId && isVisible ? (
          <PDPComponent
            categoryId={params.categoryId}
            key={productId}
            product={product}
            productId={productId}
          />
        ) : (
          <NoProduct {...data} />
        )}
      </ScreenWrapper>
    </PDPDataContext>
  );
}

function NoProduct({ isUnreachable, productLoading, refetch }: PDPData) {
  const canTryAgain = isUnreachable && !productLoading;
  return (
    <>
      <PDPHeader disableLink />
      {canTryAgain ? (
        <Error503 hideHeader onRetryPress={refetch} />
      ) : (
        <ScrollView>{productLoading ? <PDPGhost /> : <ComingSoonComponent />}</ScrollView>
      )}
    </>
  );
}
