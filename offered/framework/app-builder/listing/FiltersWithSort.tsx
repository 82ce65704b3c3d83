import type { FilterItem, SortingOption } from '@framework/shop-records/legacyRecords';
import { SelectableRow } from '@framework/ui-kit/SelectableRow';
import {
  FilterListDrilldown,
  type FilterListDrilldownProps,
} from '@offered/framework/ui-kit/FilterList/FilterListDrilldown';
import type { Selection } from '@offered/framework/ui-kit/FilterList/selection';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { Text } from '@platform/media/text';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ProductIndexRecord } from './ProductIndexRecord';
import { SORT_ITEM_KEY } from './sortItem';

/** Returns the filters of a listing, with the sort options as their first group. */
const mergeRefinementsAndSort = ({
  refinements = [],
  sortingOptions = [],
}: ProductIndexRecord): FilterItem[] => [
  {
    id: SORT_ITEM_KEY,
    title: 'Sort By',
    values: sortingOptions.map(({ id, title }) => ({ title, value: id })),
  },
  ...refinements,
];

const mergeSelectedRefinementsAndSort = (selected?: Selection, sortId?: string): Selection | undefined =>
  sortId ? { ...selected, [SORT_ITEM_KEY]: [sortId] } : selected;

type Props = FilterListDrilldownProps & {
  onSort: (option: SortingOption) => void;
  record: ProductIndexRecord;
};

const SORT_ONLY = [SORT_ITEM_KEY];

/** A single list with the sort options above the filters. A sort option is applied as soon as it is pressed. */
export function FiltersWithSort({ onSort, record, ...list }: Props) {
  const { selectedRefinements, selectedSortingOption } = record;
  // Memoized, since a new object would reset the selections made in the list.
  const selected = useMemo(
    () => mergeSelectedRefinementsAndSort(selectedRefinements, selectedSortingOption),
    [selectedRefinements, selectedSortingOption],
  );
  return (
    <FilterListDrilldown
      {...list}
      items={mergeRefinementsAndSort(record)}
      renderFilterItem={(item, index, _selected, _open, renderStandard) => (
        <>
          {renderStandard({ index, item }, true)}
          {item.id === SORT_ITEM_KEY && (
            <View style={styles.band}>
              <Text accessibilityRole="header">
                {kitI18n.string(translationKeys.tarvik.productIndex.filterBy)}
              </Text>
            </View>
          )}
        </>
      )}
      renderFilterItemValue={(filter, index, item, _choose, isSelected, renderStandard) =>
        filter.id === SORT_ITEM_KEY ? (
          <SelectableRow
            onPress={() => onSort({ id: item.value, title: item.title })}
            selected={isSelected}
            title={item.title}
            {...list.selectableRowProps}
          />
        ) : (
          renderStandard(filter, true)({ index, item })
        )
      }
      selectedItems={selected}
      singleFilterIds={SORT_ONLY}
    />
  );
}

const styles = StyleSheet.create({ band: { backgroundColor: '#eee', padding: 15 } });
