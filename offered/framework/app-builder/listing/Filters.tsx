import { FilterList } from '@offered/framework/ui-kit/FilterList/FilterList';
import { FilterListDrilldown } from '@offered/framework/ui-kit/FilterList/FilterListDrilldown';
import { View } from 'react-native';
import { FiltersWithSort } from './FiltersWithSort';
import { TitledPanel } from './ListingModal';
import type { ListingSectionProps } from './ListingSectionProps';
import { ProductIndexStyles } from './ProductIndexStyles';

/** The filters of a product listing, in the form that its props specify. */
export function Filters({ listing, props, record }: ListingSectionProps) {
  const { filterType, mergeSortToFilter, renderFilter } = props;
  const { handleFilterApply: apply, handleFilterReset: reset } = listing;
  if (renderFilter) return renderFilter(apply, reset, record);
  const list = {
    items: record.refinements ?? [],
    onApply: apply,
    onReset: reset,
    selectedItems: record.selectedRefinements,
  };
  if (filterType !== 'drilldown') {
    return (
      <TitledPanel listing={listing} props={props}>
        <FilterList {...list} {...props.filterListProps} />
      </TitledPanel>
    );
  }
  const drilldown = {
    ...list,
    applyOnSelect: props.filterInBackground,
    onClose: props.showDrilldownClose ? listing.closeModal : undefined,
    ...props.FilterListDrilldownProps,
  };
  return (
    <View style={ProductIndexStyles.modalContainer}>
      {mergeSortToFilter ? (
        <FiltersWithSort {...drilldown} onSort={listing.handleSortChange} record={record} />
      ) : (
        <FilterListDrilldown {...drilldown} />
      )}
    </View>
  );
}
