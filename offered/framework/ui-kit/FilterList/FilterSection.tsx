import type { FilterItem } from '@framework/shop-records/legacyRecords';
import { Accordion } from '@offered/framework/ui-kit/Accordion/Accordion';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { FilterTitle, type FilterTitleProps } from './FilterTitle';
import { FilterValues, type FilterValuesProps } from './FilterValues';

export type FilterSectionProps = FilterTitleProps &
  FilterValuesProps & {
    /** Replaces the title and its summary, unless it returns nothing. */
    renderFilterTitle?: (filter: FilterItem, selected: readonly string[]) => ReactNode;
    accordionProps?: ComponentProps<typeof Accordion>;
  };

type Props = FilterSectionProps & ComponentProps<typeof FilterValues>;

/** A filter that expands to show its values. */
export function FilterSection({
  accordionProps,
  toggleFilterValue,
  selected,
  filter,
  itemStyle,
  itemTextStyle,
  renderFilterItemValue,
  renderFilterTitle,
  selectableRowProps,
}: Props) {
  return (
    <Accordion
      content={
        <FilterValues
          toggleFilterValue={toggleFilterValue}
          selected={selected}
          filter={filter}
          renderFilterItemValue={renderFilterItemValue}
          selectableRowProps={selectableRowProps}
        />
      }
      contentStyle={styles.values}
      isContentLazy
      title={
        renderFilterTitle?.(filter, selected) || (
          <FilterTitle
            selected={selected}
            filter={filter}
            itemStyle={itemStyle}
            itemTextStyle={itemTextStyle}
          />
        )
      }
      {...accordionProps}
    />
  );
}

const styles = StyleSheet.create({
  // The rows have their own margins. The line below the last row covers the section's line.
  values: { paddingHorizontal: 0, transform: [{ translateY: StyleSheet.hairlineWidth }] },
});
