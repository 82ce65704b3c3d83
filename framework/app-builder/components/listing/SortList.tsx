import { SelectableList } from '@framework/ui-kit/SelectableList/SelectableList';
import { TitledPanel } from './ListingModal';
import type { ListingPart } from './ListingPart';
import { DEFAULT_SORT } from './useListing';

/** The sort options of a product listing. */
export function SortList({ listing, props, record }: ListingPart) {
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
