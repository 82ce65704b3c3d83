import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { ExpressionDataProvider } from '@framework/app-builder/dql/binding/context';
import { getChildrenWithLoadingState } from '@framework/app-builder/dql/binding/slots';
import { ProductProvider } from '@framework/app-builder/repeaters/ProductProvider';
import { SelectedProductContext } from '@framework/app-builder/repeaters/selectedProduct';
import {
  type DataSourceSelection,
  dataSourceSelection,
  useDataSource,
} from '@framework/app-builder/zones/shared/useDataSource';
import { useFetched } from '@framework/app-builder/zones/shared/useFetched';
import { isObject } from '@framework/guards/isObject';
import { useMemo } from 'react';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';

/** While there is no product, triggers act on none, instead of a product around the zone. */
const NO_PRODUCT = { getProduct: () => ({}) };

type Props = CommonProps & {
  commerceDataSource?: DataSourceSelection;
};

/** Shows a product from one of the page's data sources, with selectable options and quantity. */
function BaseProductZone({ children, commerceDataSource, ...view }: Props) {
  const dataSource = useDataSource(commerceDataSource);
  const productId = commerceDataSource?.id?.value;
  const request = useMemo(
    () => dataSource && (() => dataSource.fetchProduct(productId ?? '')),
    [dataSource, productId],
  );
  const fetched = useFetched(request);
  if (fetched.status === 'success') {
    return (
      <AnchorView {...view}>
        <ProductProvider product={isObject(fetched.data) ? fetched.data : {}}>
          {getChildrenWithLoadingState(children, 'success')}
        </ProductProvider>
      </AnchorView>
    );
  }
  const getState = () => {
    if (!request) return { status: 'idle', value: {} };
    return fetched.status === 'failure' && !fetched.isRetrying
      ? { status: 'failure', value: fetched.failure }
      : { status: 'loading', value: { productId, loading: true, firstLoad: true } };
  };
  const { status, value } = getState();
  return (
    <AnchorView {...view}>
      <SelectedProductContext value={NO_PRODUCT}>
        <ExpressionDataProvider tags={['ProductZone', status]} value={value}>
          {getChildrenWithLoadingState(children, status)}
        </ExpressionDataProvider>
      </SelectedProductContext>
    </AnchorView>
  );
}

export const ProductZone = bindComponent(BaseProductZone, {
  commerceDataSource: dataSourceSelection,
});
