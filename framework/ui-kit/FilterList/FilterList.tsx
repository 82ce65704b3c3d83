import type { FilterItem } from '@framework/commerce-datasource/records/LegacyProductIndex';
import { Accordion } from '@framework/ui-kit/Accordion/Accordion';
import { Button } from '@framework/ui-kit/Button/Button';
import { SelectableRow, type SelectableRowProps } from '@framework/ui-kit/SelectableRow/SelectableRow';
import { border, palette } from '@framework/ui-kit/style/palette';
import { kitI18n, translationKeys } from '@framework/ui-kit/translation/kitI18n';
import { type ComponentProps, Fragment, type ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { FilterTitle, type FilterTitleProps } from './FilterTitle';
import type { FilterValue, Selection } from './selection';
import { type SelectionProps, useSelection } from './useSelection';

export type FilterListProps = SelectionProps &
  FilterTitleProps & {
    items: readonly FilterItem[];
    onApply: (selection: Selection) => void;
    /** Told after the selection was emptied. */
    onReset: () => void;
    /** In place of the title with its summary, unless it gives nothing. */
    renderFilterTitle?: (filter: FilterItem, chosen: readonly string[]) => ReactNode;
    renderFilterItemValue?: (
      filter: FilterItem,
      value: FilterValue,
      choose: () => void,
      selected: boolean,
    ) => ReactNode;
    selectableRowProps?: SelectableRowProps;
    accordionProps?: ComponentProps<typeof Accordion>;
    style?: StyleProp<ViewStyle>;
    buttonContainerStyle?: StyleProp<ViewStyle>;
    resetText?: string;
    resetButtonStyle?: StyleProp<ViewStyle>;
    resetButtonTextStyle?: StyleProp<TextStyle>;
    applyText?: string;
    applyButtonStyle?: StyleProp<ViewStyle>;
    applyButtonTextStyle?: StyleProp<TextStyle>;
  };

const texts = translationKeys.tarvik.filterListDefaults;
const buttonPalette = { primary: '#eee', onPrimary: palette.onBackground };

/** Filters that open in place to their values. What is chosen counts once it is applied. */
export function FilterList({
  accordionProps,
  items,
  onApply,
  onReset,
  renderFilterItemValue,
  renderFilterTitle,
  selectableRowProps,
  selectedItems,
  singleFilterIds,
  ...props
}: FilterListProps) {
  const { choose, clear, selection } = useSelection({ selectedItems, singleFilterIds });
  const apply = () => onApply(selection);
  const reset = () => {
    clear();
    onReset();
  };
  const drawValue = (filter: FilterItem, record: FilterValue) => {
    const { title, value } = record;
    const selected = selection[filter.id]?.includes(value) ?? false;
    const toggle = () => void choose(filter.id, value);
    return renderFilterItemValue ? (
      <Fragment key={value}>{renderFilterItemValue(filter, record, toggle, selected)}</Fragment>
    ) : (
      <SelectableRow key={value} onPress={toggle} selected={selected} title={title} {...selectableRowProps} />
    );
  };
  const [resetLabel, applyLabel] = [kitI18n.string(texts.reset), kitI18n.string(texts.apply)];
  return (
    <View style={[styles.container, props.style]}>
      <ScrollView style={styles.list}>
        {items.map((filter) => {
          const chosen = selection[filter.id] ?? [];
          return (
            <Accordion
              content={filter.values?.map((record) => drawValue(filter, record))}
              contentStyle={styles.values}
              key={filter.id}
              title={
                renderFilterTitle?.(filter, chosen) || (
                  <FilterTitle
                    chosen={chosen}
                    filter={filter}
                    itemStyle={props.itemStyle}
                    itemTextStyle={props.itemTextStyle}
                  />
                )
              }
              {...accordionProps}
            />
          );
        })}
      </ScrollView>
      <View style={[styles.buttons, props.buttonContainerStyle]}>
        <Button
          accessibilityLabel={resetLabel}
          onPress={reset}
          palette={buttonPalette}
          style={[styles.button, props.resetButtonStyle]}
          title={props.resetText ?? resetLabel}
          titleStyle={props.resetButtonTextStyle}
        />
        <Button
          accessibilityLabel={applyLabel}
          onPress={apply}
          palette={buttonPalette}
          style={[styles.button, props.applyButtonStyle]}
          title={props.applyText ?? applyLabel}
          titleStyle={props.applyButtonTextStyle}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  list: { flex: 1 },
  // The rows have their own margins, and the last one's rule lies on that of the section.
  values: { paddingHorizontal: 0, transform: [{ translateY: StyleSheet.hairlineWidth }] },
  buttons: {
    borderTopColor: border.color,
    borderTopWidth: border.width,
    flexDirection: 'row',
    paddingRight: 10,
  },
  button: { flex: 1, height: 40, marginLeft: 10, marginVertical: 10 },
});
