import { isEqual } from '@framework/app-builder/dql/pipes/isEqual';
import { useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { View } from 'react-native';
import { hideRefinements } from './hideRefinements';
import { ListingError } from './ListingError';
import { ListingLoading } from './ListingLoading';
import { ProductIndexGrid } from './ProductIndexGrid';
import type { ProductIndexProps } from './ProductIndexProps';
import { ProductIndexStyles } from './ProductIndexStyles';
import { withProductIndexData } from './withProductIndexData';

/** A listing that somebody else holds. It asks for another one once its query says something else. */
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

  const tellTotal = useEffectEvent((total: number) => setTitleTotalItem?.(total));
  useEffect(() => {
    if (held?.total) tellTotal(held.total);
  }, [held]);

  // The filters forget what was chosen in them when they are given another selection; reviews come without one.
  const { refinements, selectedRefinements } = held ?? {};
  const shown = useMemo(
    () =>
      hideRefinements(
        { refinements, selectedRefinements },
        { refinementBlacklist, selectedRefinementBlacklist },
      ),
    [refinementBlacklist, refinements, selectedRefinementBlacklist, selectedRefinements],
  );
  // Whoever waits for a new record is told of each.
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

/** The products of a category. */
export const ProductIndex = withProductIndexData((source, query) => source.fetchProductIndex(query))(
  UnwrappedProductIndex,
);
