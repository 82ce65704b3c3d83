import { hideRefinements } from '@framework/app-builder/components/listing/hideRefinements';
import type { ProductIndexProps } from '@framework/app-builder/components/listing/ProductIndexProps';
import { ProductIndexStyles } from '@framework/app-builder/components/listing/ProductIndexStyles';
import { isEqual } from '@framework/app-builder/dql/pipes/isEqual';
import { useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { View } from 'react-native';
import { ListingError } from './ListingError';
import { ListingLoading } from './ListingLoading';
import { ProductIndexGrid } from './ProductIndexGrid';
import { withProductIndexData } from './withProductIndexData';

/**
 * A product listing whose products are held by the component around it. It asks for them again when its query changes.
 */
export function UnwrappedProductIndex({
  commerceData: held,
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
  const asked = useRef(productQuery);
  const reload = useEffectEvent(() => commerceLoadData?.());
  useEffect(() => {
    if (isEqual(asked.current, productQuery)) return;
    asked.current = productQuery;
    reload();
  }, [productQuery]);

  const reportTotal = useEffectEvent((total: number) => setTitleTotalItem?.(total));
  useEffect(() => {
    if (held?.total !== undefined) reportTotal(held.total);
  }, [held]);

  // The filters forget choices that are not applied yet when they get a new selection. Reviews that arrive must not
  // make one.
  const { refinements, selectedRefinements } = held ?? {};
  const shown = useMemo(
    () =>
      hideRefinements(
        { refinements, selectedRefinements },
        { refinementBlacklist, selectedRefinementBlacklist },
      ),
    [refinementBlacklist, refinements, selectedRefinementBlacklist, selectedRefinements],
  );
  // `onLoadComplete` is called for each new record, so there is a new one only when its data have changed.
  const record = useMemo(() => held && { ...held, ...shown }, [held, shown]);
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

/** A listing of a category's products, which it loads itself. */
export const ProductIndex = withProductIndexData((source, query) => source.fetchProductIndex(query))(
  UnwrappedProductIndex,
);
