import { type ModalControls, makeModal } from '@framework/app-builder/app-interface/modals';
import { Icons } from '@framework/app-builder/zones/shared/Icons';
import type { FilterItem } from '@framework/commerce-datasource/records/LegacyProductIndex';
import {
  FilterListDrilldown,
  type FilterListDrilldownProps,
} from '@framework/ui-kit/FilterList/FilterListDrilldown';
import type { Selection } from '@framework/ui-kit/FilterList/selection';
import type { SelectableRowProps } from '@framework/ui-kit/SelectableRow/SelectableRow';
import { kitI18n, translationKeys } from '@framework/ui-kit/translation/kitI18n';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { ProductIndexStyles } from '../listing/ProductIndexStyles';
import { SORT_ITEM_KEY, splitSelection } from './filterSelection';
import { panelStyles } from './panelStyles';

/** The caller's own styles, which go over those of the modal. */
type Look = Pick<
  FilterListDrilldownProps,
  | 'applyButtonStyle'
  | 'applyButtonTextStyle'
  | 'closeButtonStyle'
  | 'filterHeader'
  | 'filterTitleStyle'
  | 'resetButtonStyle'
  | 'resetButtonTextStyle'
  | 'secondLevelHeaderStyle'
  | 'secondLevelTitleStyle'
  | 'selectedValueStyle'
> & {
  /** The row of a filter, and its title. */
  filterItemStyle?: StyleProp<ViewStyle>;
  categoryTextStyle?: StyleProp<TextStyle>;
  /** The row of a value, its title, and its check mark. */
  selectableRowStyle?: StyleProp<ViewStyle>;
  selectableTextStyle?: StyleProp<TextStyle>;
  selectedTextStyle?: StyleProp<TextStyle>;
  markerIconStyle?: SelectableRowProps['markerIconStyle'];
};

type Props = ModalControls & Look & { refinements?: readonly FilterItem[]; selectedRefinements?: Selection };

const TITLE = kitI18n.string(translationKeys.tarvik.filter.title);
const SORT_ONLY = [SORT_ITEM_KEY];

const toResult = (selection: Selection) =>
  Object.keys(selection).length > 0 ? splitSelection(selection) : {};

const FilterPanel = ({ refinements = [], reject, resolve, selectedRefinements, ...look }: Props) => (
  <View style={ProductIndexStyles.modalContainer}>
    <FilterListDrilldown
      applyButtonStyle={[panelStyles.apply, look.applyButtonStyle]}
      applyButtonTextStyle={[panelStyles.applyText, look.applyButtonTextStyle]}
      closeButtonStyle={[panelStyles.close, look.closeButtonStyle]}
      closeIcon={Icons.close}
      filterHeader={[panelStyles.header, look.filterHeader]}
      filterTitleStyle={[panelStyles.title, look.filterTitleStyle]}
      floatingReset
      items={refinements}
      itemStyle={[styles.filter, look.filterItemStyle]}
      itemTextStyle={[panelStyles.filterTitle, look.categoryTextStyle]}
      onApply={(selection) => resolve(toResult(selection))}
      onClose={() => reject()}
      onReset={() => resolve({})}
      resetButtonStyle={[styles.reset, look.resetButtonStyle]}
      resetButtonTextStyle={[styles.resetText, look.resetButtonTextStyle]}
      secondLevelHeaderStyle={[panelStyles.header, look.secondLevelHeaderStyle]}
      secondLevelShowApply
      secondLevelShowClose
      secondLevelTitle={TITLE}
      secondLevelTitleStyle={[panelStyles.title, look.secondLevelTitleStyle]}
      selectableRowProps={{
        markerIconStyle: look.markerIconStyle,
        selectedTextStyle: [styles.chosenValue, look.selectedTextStyle],
        style: look.selectableRowStyle,
        textStyle: look.selectableTextStyle,
      }}
      selectedItems={selectedRefinements}
      selectedValueStyle={[styles.summary, look.selectedValueStyle]}
      showSelectedCount={false}
      showUnselected={false}
      singleFilterIds={SORT_ONLY}
    />
  </View>
);

/**
 * The modal in which the shopper chooses filters. It resolves with the selected `refinements` and `sortBy`, or with
 * neither after a reset, and rejects when it is closed.
 */
export const FilterModal = makeModal(FilterPanel, { backdropStyle: { backgroundColor: '#fff' } });

const styles = StyleSheet.create({
  filter: { minHeight: 80 },
  summary: { color: '#6D6F73', fontSize: 14 },
  chosenValue: { fontSize: 15, fontWeight: '600' },
  reset: { borderRadius: 100 },
  resetText: { color: '#434343', fontSize: 18 },
});
