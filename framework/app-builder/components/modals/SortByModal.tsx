import type { ModalControls } from '@framework/app-builder/loader/shopForPages';
import type { SortingOption } from '@framework/shop-records/legacyRecords';
import { SelectableRow } from '@framework/ui-kit/SelectableRow';
import { Text } from '@platform/media/text';
import { useState } from 'react';
import { ScrollView, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { ApplyButton, ModalHeader, modalStyles } from './modalParts';

/** The styles that a page can set for the list of sort options. */
export type SortListStyles = {
  /** Whether a selection applies only after a press on the apply button. */
  applyButton?: boolean;
  applyButtonStyle?: StyleProp<ViewStyle>;
  applyButtonText?: string;
  applyButtonTextStyle?: StyleProp<TextStyle>;
  radioButton?: boolean;
  selectedTextStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
};

type Props = ModalControls &
  SortListStyles & { selectedSortingOption?: string; sortingOptions?: readonly SortingOption[] };

/**
 * The modal in which the shopper selects the sort order of a listing. It resolves with the selected option, and rejects
 * when it is closed.
 */
export function SortByModal({
  applyButton,
  applyButtonStyle,
  applyButtonText,
  applyButtonTextStyle,
  radioButton,
  reject,
  resolve,
  selectedSortingOption,
  selectedTextStyle,
  sortingOptions = [],
  textStyle,
}: Props) {
  const [selectedId, setSelectedId] = useState(selectedSortingOption);
  const selected = sortingOptions.find(({ id }) => id === selectedId);
  return (
    <View style={modalStyles.modal}>
      <ModalHeader closeLabel="Cancel" onClose={reject}>
        <Text accessibilityRole="header" style={modalStyles.title}>
          Sort By
        </Text>
      </ModalHeader>
      <ScrollView accessibilityRole="radiogroup">
        {sortingOptions.map((option, index) => (
          <SelectableRow
            accessibilityRole="radio"
            // biome-ignore lint/suspicious/noArrayIndexKey: options may share an id, and rows have no state.
            key={index}
            onPress={() => (applyButton ? setSelectedId(option.id) : resolve(option))}
            radioButton={radioButton}
            selected={option.id === selectedId}
            selectedTextStyle={selectedTextStyle}
            textStyle={textStyle}
            title={option.title}
          />
        ))}
      </ScrollView>
      {applyButton && (
        <ApplyButton
          disabled={!selected}
          onPress={() => resolve(selected)}
          style={[applyButtonStyle, !selected && { opacity: 0.5 }]}
          title={applyButtonText || 'Sort'}
          titleStyle={applyButtonTextStyle}
        />
      )}
    </View>
  );
}
