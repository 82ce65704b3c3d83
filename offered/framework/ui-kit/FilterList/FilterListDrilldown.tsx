import type { FilterItem } from '@framework/shop-records/legacyRecords';
import { SelectableRow, type SelectableRowProps } from '@framework/ui-kit/SelectableRow';
import { Fragment, type ReactElement, type ReactNode, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { FilterRow, type FilterRowProps } from './FilterRow';
import { FirstLevel, type FirstLevelProps } from './FirstLevel';
import { levelStyles } from './levelStyles';
import { SecondLevel, type SecondLevelProps } from './SecondLevel';
import type { FilterValue, Selection } from './selection';
import { type SelectionProps, useSelection } from './useSelection';

type ButtonPress = { isButtonPress: true };
type Row<T> = { item: T; index?: number };

/**
 * Each `render…` function also receives a function that renders the default element. That function is called with
 * `true`, so that it does not call `render…` again.
 */
export type FilterListDrilldownProps = SelectionProps &
  FirstLevelProps &
  FilterRowProps &
  SecondLevelProps & {
    items: readonly FilterItem[];
    /** `press` is undefined when `applyOnSelect` reports a selection. */
    onApply: (selection: Selection, press?: ButtonPress) => void;
    /** Called after the selection has been cleared. */
    onReset: (press: ButtonPress) => void;
    /** Reports every selection immediately. */
    applyOnSelect?: boolean;
    renderFilterItem?: (
      filter: FilterItem,
      index: number,
      selected: readonly string[],
      open: () => void,
      renderStandard: (row: Row<FilterItem>, bypass: true) => ReactElement,
    ) => ReactNode;
    renderFilterItemValue?: (
      filter: FilterItem,
      index: number,
      value: FilterValue,
      toggle: () => void,
      selected: boolean,
      renderStandard: (filter: FilterItem, bypass: true) => (row: Row<FilterValue>) => ReactElement,
    ) => ReactNode;
    renderSecondLevel?: (
      filter: FilterItem,
      back: () => void,
      renderStandard: (filter: FilterItem, bypass: true) => ReactElement,
    ) => ReactNode;
    selectableRowProps?: SelectableRowProps;
    style?: StyleProp<ViewStyle>;
  };

const BUTTON_PRESS: ButtonPress = { isButtonPress: true };

/** A list of filters, each of which opens a page with its values. The shopper then applies the selection. */
export function FilterListDrilldown({
  applyOnSelect = false,
  items,
  onApply,
  onReset,
  renderFilterItem,
  renderFilterItemValue,
  renderSecondLevel,
  selectableRowProps,
  selectedItems,
  singleFilterIds,
  style,
  ...rest
}: FilterListDrilldownProps) {
  const { toggleFilterValue, clear, getLatest, selection } = useSelection({ selectedItems, singleFilterIds });
  const [openId, setOpenId] = useState<string>();
  const openFilter = items.find(({ id }) => id === openId);
  // Otherwise, a removed filter would open again if it returned.
  if (openId !== undefined && !openFilter) setOpenId(undefined);

  const back = () => setOpenId(undefined);
  const apply = () => onApply(getLatest(), BUTTON_PRESS);
  const reset = () => {
    clear();
    onReset(BUTTON_PRESS);
  };

  const renderFilter = ({ index = 0, item: filter }: Row<FilterItem>, bypass = false) => {
    const selected = selection[filter.id] ?? [];
    const open = () => setOpenId(filter.id);
    if (renderFilterItem && !bypass)
      return <>{renderFilterItem(filter, index, selected, open, renderFilter)}</>;
    return <FilterRow {...rest} selected={selected} filter={filter} onPress={open} />;
  };
  const renderValue =
    (filter: FilterItem, bypass = false) =>
    ({ index = 0, item }: Row<FilterValue>) => {
      const selected = selection[filter.id]?.includes(item.value) ?? false;
      const toggle = () => {
        const selected = toggleFilterValue(filter.id, item.value);
        if (applyOnSelect) onApply(selected);
      };
      if (renderFilterItemValue && !bypass)
        return <>{renderFilterItemValue(filter, index, item, toggle, selected, renderValue)}</>;
      return (
        <SelectableRow onPress={toggle} selected={selected} title={item.title} {...selectableRowProps} />
      );
    };
  const renderValuesPage = (filter: FilterItem, bypass = false) => {
    if (renderSecondLevel && !bypass) return <>{renderSecondLevel(filter, back, renderValuesPage)}</>;
    return (
      <SecondLevel
        {...rest}
        filter={filter}
        onApply={apply}
        onBack={back}
        renderValue={renderValue(filter)}
      />
    );
  };

  return (
    <View style={[levelStyles.level, style]}>
      <FirstLevel
        {...rest}
        isHidden={openFilter !== undefined}
        onApply={apply}
        onReset={Object.keys(selection).length > 0 ? reset : undefined}
      >
        {items.map((item, index) => (
          <Fragment key={item.id}>{renderFilter({ index, item })}</Fragment>
        ))}
      </FirstLevel>
      {openFilter && renderValuesPage(openFilter)}
    </View>
  );
}
