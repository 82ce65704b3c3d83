import { SelectableRow, type SelectableRowProps } from '@framework/ui-kit/SelectableRow';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { FloatingButton } from './FloatingButton';

type Item = { id: string; title: string };

type Props<T> = {
  items: readonly T[];
  selectedId?: string;
  /** Called for every pressed row, and for the selected item when it is applied. */
  onChange: (item: T) => void;
  radioButton?: boolean;
  selectableRow?: SelectableRowProps;
  style?: StyleProp<ViewStyle>;
  /** True renders the default button. A function renders a custom one. */
  applyButton?: boolean | ((apply: () => void, selected: T | undefined) => ReactNode);
  applyButtonText?: string;
  applyButtonStyle?: StyleProp<ViewStyle>;
  applyButtonTextStyle?: StyleProp<TextStyle>;
  /** The button's style while no item is selected. */
  applyDisabledStyle?: StyleProp<ViewStyle>;
};

/** A list in which one item can be selected. The selection is controlled by the caller. */
export function SelectableList<T extends Item>({
  applyButton = false,
  items,
  onChange,
  radioButton = false,
  selectableRow,
  selectedId,
  style,
  ...rest
}: Props<T>) {
  const selected = items.find(({ id }) => id === selectedId);
  const apply = () => selected && onChange(selected);
  return (
    <View style={[styles.container, style]}>
      <ScrollView
        accessibilityRole="radiogroup"
        contentContainerStyle={applyButton === true && styles.aboveButton}
        style={styles.container}
      >
        {items.map((item, index) => (
          <SelectableRow
            accessibilityRole="radio"
            // biome-ignore lint/suspicious/noArrayIndexKey: items may share an id, and rows have no state.
            key={index}
            onPress={() => onChange(item)}
            radioButton={radioButton}
            selected={item.id === selectedId}
            title={item.title}
            {...selectableRow}
          />
        ))}
      </ScrollView>
      {typeof applyButton === 'function' && applyButton(apply, selected)}
      {applyButton === true && (
        <FloatingButton
          disabled={!selected}
          onPress={apply}
          style={[rest.applyButtonStyle, !selected && [styles.disabled, rest.applyDisabledStyle]]}
          title={rest.applyButtonText ?? kitI18n.string(translationKeys.tarvik.button.apply)}
          titleStyle={rest.applyButtonTextStyle}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  /** Space to scroll the last row out from under the button. */
  aboveButton: { paddingBottom: 78 },
  disabled: { opacity: 0.5 },
});
