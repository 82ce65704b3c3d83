import type { FilterItem } from '@framework/shop-records/legacyRecords';
import { SelectableRow, type SelectableRowProps } from '@framework/ui-kit/SelectableRow';
import type { FilterValue } from '@offered/framework/ui-kit/FilterList/selection';
import { Fragment, type ReactNode } from 'react';

export type FilterValuesProps = {
  renderFilterItemValue?: (
    filter: FilterItem,
    value: FilterValue,
    toggle: () => void,
    selected: boolean,
  ) => ReactNode;
  selectableRowProps?: SelectableRowProps;
};

type Props = FilterValuesProps & {
  filter: FilterItem;
  selected: readonly string[];
  toggleFilterValue: (filterId: string, value: string) => void;
};

/** The selectable values of a filter. */
export const FilterValues = ({
  toggleFilterValue,
  selected: selectedValues,
  filter,
  renderFilterItemValue,
  selectableRowProps,
}: Props) =>
  filter.values?.map((filterValue) => {
    const { title, value } = filterValue;
    const selected = selectedValues.includes(value);
    const toggle = () => toggleFilterValue(filter.id, value);
    return renderFilterItemValue ? (
      <Fragment key={value}>{renderFilterItemValue(filter, filterValue, toggle, selected)}</Fragment>
    ) : (
      <SelectableRow key={value} onPress={toggle} selected={selected} title={title} {...selectableRowProps} />
    );
  });
