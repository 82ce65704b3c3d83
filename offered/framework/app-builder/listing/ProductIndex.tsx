import { isEqual } from '@framework/app-builder/dql/pipes/isEqual';
import type { ProductIndexProps } from '@offered/framework/app-builder/listing/ProductIndexProps';
import { useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { View } from 'react-native';
import { hideRefinements } from './hideRefinements';
import { ListingError } from './ListingError';
import { ListingLoading } from './ListingLoading';
import { ProductIndexGrid } from './ProductIndexGrid';
import { ProductIndexStyles } from './ProductIndexStyles';
import { withProductIndexData } from './withProductIndexData';

/** A product listing whose products are stored by its parent. The parent reloads them when the query changes. */
export function UnwrappedProductIndex({
  commerceData: data,
  format,
  hasLoadError,
  modalCancelButton,
  onNavigate,
  refinementBlacklist,
  selectedRefinementBlacklist,
  setTitleTotalItem,
  style,
  ...grid
}: ProductIndexProps) {
  const { commerceLoadData, productQuery } = grid;
  const lastQuery = useRef(productQuery);
  const reload = useEffectEvent(() => commerceLoadData?.());
  useEffect(() => {
    if (isEqual(lastQuery.current, productQuery)) return;
    lastQuery.current = productQuery;
    reload();
  }, [productQuery]);

  const reportTotal = useEffectEvent((total: number) => setTitleTotalItem?.(total));
  useEffect(() => {
    if (data?.total !== undefined) reportTotal(data.total);
  }, [data]);

  // The products' reviews arrive later, in a new `data`. `selectedRefinements` must stay the same object then, because
  // a new one resets the filters that are not applied yet.
  const { refinements, selectedRefinements } = data ?? {};
  const visibleRefinements = useMemo(
    () =>
      hideRefinements(
        { refinements, selectedRefinements },
        { refinementBlacklist, selectedRefinementBlacklist },
      ),
    [refinementBlacklist, refinements, selectedRefinementBlacklist, selectedRefinements],
  );
  // `onLoadComplete` is called for each new record, so a new one is created only when its data changes.
  const record = useMemo(() => data && { ...data, ...visibleRefinements }, [data, visibleRefinements]);
  if (hasLoadError) return <ListingError {...grid} />;
  if (!record) return <ListingLoading {...grid} />;
  return (
    <View style={[ProductIndexStyles.container, style]}>
      <ProductIndexGrid
        {...(format === 'list' && { columns: 1 })}
        {...grid}
        commerceData={record}
        headerWithCancelButton={modalCancelButton}
        onPress={(product) => () => onNavigate?.(product)}
      />
    </View>
  );
}

/** A listing of a category's products that loads them itself. */
export const ProductIndex = withProductIndexData((source, query) => source.fetchProductIndex(query))(
  UnwrappedProductIndex,
);
