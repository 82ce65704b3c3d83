import type { FilterItem } from '@framework/shop-records/legacyRecords';
import { palette } from '@framework/ui-kit/style/palette';
import { Button } from '@offered/framework/ui-kit/Button/Button';
import { border } from '@offered/framework/ui-kit/border';
import type { ApplyButtonProps } from '@offered/framework/ui-kit/FilterList/ApplyButton';
import type { Selection } from '@offered/framework/ui-kit/FilterList/selection';
import { type SelectionProps, useSelection } from '@offered/framework/ui-kit/FilterList/useSelection';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { FilterSection, type FilterSectionProps } from './FilterSection';

export type FilterListProps = SelectionProps &
  ApplyButtonProps &
  FilterSectionProps & {
    items: readonly FilterItem[];
    onApply: (selection: Selection) => void;
    /** Called after the selection has been cleared. */
    onReset: () => void;
    style?: StyleProp<ViewStyle>;
    buttonContainerStyle?: StyleProp<ViewStyle>;
    resetText?: string;
    resetButtonStyle?: StyleProp<ViewStyle>;
    resetButtonTextStyle?: StyleProp<TextStyle>;
  };

const labelKeys = translationKeys.tarvik.filterListDefaults;
/** A shared constant, so that filters without selected values are not re-rendered. */
const NO_VALUES: readonly string[] = [];
const buttonPalette = { primary: '#eee', onPrimary: palette.onBackground };

/** A list of filters that expand to show their values. The selection is reported when the shopper applies it. */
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
  const { toggleFilterValue, clear, getLatest, selection } = useSelection({ selectedItems, singleFilterIds });
  const apply = () => onApply(getLatest());
  const reset = () => {
    clear();
    onReset();
  };
  const [resetLabel, applyLabel] = [kitI18n.string(labelKeys.reset), kitI18n.string(labelKeys.apply)];
  return (
    <View style={[styles.container, props.style]}>
      <ScrollView style={styles.list}>
        {items.map((filter) => (
          <FilterSection
            accordionProps={accordionProps}
            toggleFilterValue={toggleFilterValue}
            selected={selection[filter.id] ?? NO_VALUES}
            filter={filter}
            itemStyle={props.itemStyle}
            itemTextStyle={props.itemTextStyle}
            key={filter.id}
            renderFilterItemValue={renderFilterItemValue}
            renderFilterTitle={renderFilterTitle}
            selectableRowProps={selectableRowProps}
          />
        ))}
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
  buttons: {
    borderTopColor: border.color,
    borderTopWidth: border.width,
    flexDirection: 'row',
    paddingRight: 10,
  },
  button: { flex: 1, marginLeft: 10, marginVertical: 10, minHeight: 40 },
});
