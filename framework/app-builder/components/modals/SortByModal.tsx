import { type ModalControls, makeModal } from '@framework/app-builder/components/modals/pageModals';
import type { SortingOption } from '@framework/shop-records/legacy/LegacyProductIndex';
import { Button } from '@framework/ui-kit/Button/Button';
import { images } from '@framework/ui-kit/images/images';
import { SelectableList } from '@framework/ui-kit/SelectableList/SelectableList';
import { kitI18n, translationKeys } from '@framework/ui-kit/translation/kitI18n';
import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { useState } from 'react';
import { Image, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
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
  SortListStyles & { selectedSortingOption?: string; sortingOptions?: readonly SortingOption[] };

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
    <View style={panelStyles.panel}>
      <View style={[panelStyles.header, styles.header]}>
        <Text accessibilityRole="header" style={panelStyles.title}>
          {TITLE}
        </Text>
        <Pressable
          accessibilityLabel={kitI18n.string(translationKeys.tarvik.productIndex.cancel)}
          accessibilityRole="button"
          activeOpacity={0.7}
          onPress={() => reject()}
          style={[panelStyles.close, styles.close]}
        >
          <Image source={images.close} />
        </Pressable>
      </View>
      <SelectableList
        items={sortingOptions}
        onChange={(option) => (applyButton ? setSelectedId(option.id) : resolve(option))}
        radioButton={radioButton}
        selectableRow={{ selectedTextStyle, textStyle }}
        selectedId={selectedId}
      />
      {applyButton && (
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
  header: {
    alignItems: 'center',
    borderBottomColor: '#eee',
    borderBottomWidth: 1,
    justifyContent: 'center',
  },
  close: {
    alignItems: 'center',
    bottom: 0,
    justifyContent: 'center',
    position: 'absolute',
    right: 0,
    top: 0,
  },
  apply: { marginHorizontal: 20, marginVertical: 15 },
  disabled: { opacity: 0.5 },
});
