import { type ModalControls, makeModal } from '@framework/app-builder/app-interface/modals';
import type { SortingOption } from '@framework/commerce-datasource/tables/ProductCollectionSorts';
import { Button } from '@framework/ui-kit/Button/Button';
import { SelectableList } from '@framework/ui-kit/SelectableList/SelectableList';
import { kitI18n, translationKeys } from '@framework/ui-kit/translation/kitI18n';
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { ProductIndexStyles } from '../listing/ProductIndexStyles';
import { ModalHeader } from './ModalHeader';
import { panelStyles } from './panelStyles';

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
  Omit<SortListStyles, 'applyButton'> & {
    /**
     * True renders the standard button, a function a custom one. With either, a selection applies only after a press on
     * it.
     */
    applyButton?: boolean | ((apply: () => void, selected: SortingOption | undefined) => ReactNode);
    selectedSortingOption?: string;
    sortingOptions?: readonly SortingOption[];
  };

const { sort } = translationKeys.tarvik;
const TITLE = kitI18n.string(sort.title);

function SortPanel({
  applyButton = false,
  radioButton,
  reject,
  resolve,
  selectedSortingOption,
  selectedTextStyle,
  sortingOptions = [],
  textStyle,
  ...buttonProps
}: Props) {
  const [selectedId, setSelectedId] = useState(selectedSortingOption);
  const selected = sortingOptions.find(({ id }) => id === selectedId);
  const apply = () => selected && resolve(selected);
  return (
    <View style={ProductIndexStyles.modalContainer}>
      <ModalHeader
        hasIcon
        onClose={() => reject()}
        style={[panelStyles.header, styles.header]}
        title={TITLE}
      />
      <SelectableList
        items={sortingOptions}
        onChange={(option) => (applyButton ? setSelectedId(option.id) : resolve(option))}
        radioButton={radioButton}
        selectableRow={{ selectedTextStyle, textStyle }}
        selectedId={selectedId}
      />
      {typeof applyButton === 'function' && applyButton(apply, selected)}
      {applyButton === true && (
        <Button
          disabled={!selected}
          onPress={apply}
          size="large"
          style={[
            panelStyles.apply,
            styles.apply,
            buttonProps.applyButtonStyle,
            !selected && styles.disabled,
          ]}
          title={buttonProps.applyButtonText || kitI18n.string(sort.actions.sort.actionBtn)}
          titleStyle={[panelStyles.applyText, buttonProps.applyButtonTextStyle]}
        />
      )}
    </View>
  );
}

/**
 * The modal in which the shopper selects the sort order of a listing. It resolves with the selected option, and rejects
 * when it is closed.
 */
export const SortByModal = makeModal(SortPanel, { backdropStyle: { backgroundColor: '#fff' } });

const styles = StyleSheet.create({
  header: { borderBottomWidth: 1, paddingTop: 0 },
  apply: { marginHorizontal: 20, marginVertical: 15 },
  disabled: { opacity: 0.5 },
});
