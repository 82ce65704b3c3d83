import type { ProductIndexGridProps } from '@offered/framework/app-builder/listing/ProductIndexGridProps';
import { ProductList } from '@offered/framework/app-builder/listing/ProductList';
import { SelectableList } from '@offered/framework/ui-kit/SelectableList/SelectableList';
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { Filters } from './Filters';
import { ListingError } from './ListingError';
import { ListingFooter } from './ListingFooter';
import { ListingHeader } from './ListingHeader';
import { ListingLoading } from './ListingLoading';
import { ListingModal, TitledPanel } from './ListingModal';
import type { ListingSectionProps } from './ListingSectionProps';
import { NoResult } from './NoResult';
import type { ProductIndexRecord } from './ProductIndexRecord';
import { ProductIndexStyles } from './ProductIndexStyles';
import { ProductTile } from './ProductTile';
import { countProducts, hasMorePages } from './pages';
import { DEFAULT_SORT, useListing } from './useListing';

/** The sort options of a product listing. */
function SortList({ listing, props, record }: ListingSectionProps) {
  const { defaultSortOption, renderSort, sortListProps } = props;
  if (renderSort) return renderSort(listing.handleSortChange, record);
  const { selectedSortingOption = DEFAULT_SORT, sortingOptions = [] } = record;
  const first = defaultSortOption ? [{ id: DEFAULT_SORT, title: defaultSortOption }] : [];
  return (
    <TitledPanel listing={listing} props={props}>
      <SelectableList
        items={[...first, ...sortingOptions]}
        onChange={listing.handleSortChange}
        selectedId={selectedSortingOption}
        {...sortListProps}
      />
    </TitledPanel>
  );
}

/** The products of a listing in columns. The shopper can filter and sort them, and load more. */
export function ProductIndexGrid(props: ProductIndexGridProps) {
  const { commerceData: record, hideActionBar } = props;
  const listing = useListing(props);

  const report = useEffectEvent((loaded: ProductIndexRecord) => {
    const count = countProducts(loaded);
    props.onLoadComplete?.(listing.loadMore, hasMorePages(loaded), count, count);
  });
  useEffect(() => {
    if (record) report(record);
  }, [record]);

  if (listing.state === 'reloading' && !props.filterInBackground) return <ListingLoading {...props} />;
  if (listing.state === 'failed') return <ListingError {...props} />;
  if (!record) return null;
  const section = { listing, props, record };
  if (!record.products?.length) return <NoResult {...section} />;
  return (
    <View style={[ProductIndexStyles.container, props.containerStyle]}>
      <ProductList
        columns={props.columns}
        gridProps={props.gridProps}
        items={record.products}
        renderFooter={() => <ListingFooter {...section} />}
        renderHeader={() => <ListingHeader {...section} />}
        renderItem={({ item }) => <ProductTile product={item} props={props} />}
        style={[ProductIndexStyles.list, props.listStyle]}
      />
      {!hideActionBar && listing.modal === 'sort' && (
        <ListingModal listing={listing} props={props}>
          <SortList {...section} />
        </ListingModal>
      )}
      {!hideActionBar && listing.modal === 'filter' && record.refinements && (
        <ListingModal listing={listing} props={props}>
          <Filters {...section} />
        </ListingModal>
      )}
    </View>
  );
}
