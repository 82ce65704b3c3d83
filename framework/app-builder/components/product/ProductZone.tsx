import { createAsyncAdaptor } from '@framework/app-builder/async/asyncAdaptor';
import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { getChildrenWithLoadingState } from '@framework/app-builder/dql/binding/slots';
import type { DataSources } from '@framework/app-builder/loader/getDataSources';
import { ProductProvider } from '@framework/app-builder/repeaters/ProductProvider';
import { createActionCreator, matches } from '@framework/app-builder/store/actions';
import { NestedStoreProvider, useComponentStore, useStoreState } from '@framework/app-builder/store/hooks';
import { createLens } from '@framework/app-builder/store/lenses';
import { hasOperation } from '@framework/app-builder/zones/shared/hasOperation';
import { useConfiguredId } from '@framework/app-builder/zones/shared/useConfiguredId';
import {
  type DataSourceSelection,
  dataSourceSelection,
  useDataSource,
} from '@framework/app-builder/zones/shared/useDataSource';
import { useOnReconnect } from '@framework/app-builder/zones/shared/useOnReconnect';
import { isObject } from '@framework/guards/isObject';
import { useEffect } from 'react';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';

type State = AsyncState<unknown>;

const ProductFetch = createActionCreator({
  actionKey: 'Product.fetch',
  callback: (...args: [productId: string]) => args,
});
const productAdaptor = createAsyncAdaptor({ actionKey: 'Product.async', lens: createLens<State>() });

const identity = (state: State) => state;

/**
 * Creates the store to which the triggers of a product dispatch. It exists before the product has loaded, so that
 * actions never reach the store of an outer product.
 */
function useProductStore(dataSource: unknown, productId: string) {
  const store = useComponentStore<State>({
    createInitialState: () => createIdleState({ id: productId, title: '' }),
    onInit: (created) => created.registerReducer(productAdaptor.combinedReducer),
  });
  useEffect(() => {
    if (!hasOperation(dataSource, 'fetchProduct')) return;
    const subscription = store.registerEffect(
      productAdaptor.createEffect({
        when: matches(ProductFetch),
        do: (id: string) => dataSource.fetchProduct(id),
      }),
    );
    store.dispatch(ProductFetch.create(productId));
    return () => subscription.unsubscribe();
  }, [dataSource, productId, store]);
  useOnReconnect(() => {
    if (store.state.status === 'failure') store.dispatch(ProductFetch.create(productId));
  });
  return store;
}

/** Returns the value that expressions inside the zone can read while there is no product. */
function getPublishedValue({ failure, status }: State, productId?: string): unknown {
  if (status === 'failure') return failure;
  return status === 'loading' ? { productId, loading: true, firstLoad: true } : {};
}

type Props = CommonProps & {
  commerceDataSource?: DataSourceSelection;
  dataSources?: DataSources;
  idParam?: string;
};

/** Shows a product from one of the page's data sources, with selectable options and quantity. */
function BaseProductZone({
  children,
  commerceDataSource,
  dataSources,
  idParam = 'productId',
  ...view
}: Props) {
  const { dataSource, id } = useDataSource(commerceDataSource, dataSources);
  const productId = useConfiguredId(id, idParam);
  const store = useProductStore(dataSource, productId ?? '');
  const state = useStoreState(store, identity);
  const { payload, status } = state;
  const visibleChildren = getChildrenWithLoadingState(children, status);
  return (
    <AnchorView {...view}>
      <NestedStoreProvider store={store} tag="Product.">
        {status === 'success' ? (
          <ProductProvider dataSource={dataSource} product={isObject(payload) ? payload : {}}>
            {visibleChildren}
          </ProductProvider>
        ) : (
          <SelectiveContextProvider
            tags={['ProductZone', status]}
            value={getPublishedValue(state, productId)}
          >
            {visibleChildren}
          </SelectiveContextProvider>
        )}
      </NestedStoreProvider>
    </AnchorView>
  );
}

export const ProductZone = bindComponent(BaseProductZone, {
  idParam: 'text',
  commerceDataSource: dataSourceSelection,
});
