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

/** The caller's styles, which override those of the modal. */
type StyleProps = Pick<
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

type Props = ModalControls &
  StyleProps & { refinements?: readonly FilterItem[]; selectedRefinements?: Selection };

const TITLE = kitI18n.string(translationKeys.tarvik.filter.title);
const SORT_ONLY = [SORT_ITEM_KEY];

const toResult = (selection: Selection) =>
  Object.keys(selection).length > 0 ? splitSelection(selection) : {};

const FilterPanel = ({ refinements = [], reject, resolve, selectedRefinements, ...styleProps }: Props) => (
  <View style={ProductIndexStyles.modalContainer}>
    <FilterListDrilldown
      applyButtonStyle={[panelStyles.apply, styleProps.applyButtonStyle]}
      applyButtonTextStyle={[panelStyles.applyText, styleProps.applyButtonTextStyle]}
      closeButtonStyle={[panelStyles.close, styleProps.closeButtonStyle]}
      closeIcon={Icons.close}
      filterHeader={[panelStyles.header, styleProps.filterHeader]}
      filterTitleStyle={[panelStyles.title, styleProps.filterTitleStyle]}
      floatingReset
      items={refinements}
      itemStyle={[styles.filter, styleProps.filterItemStyle]}
      itemTextStyle={[panelStyles.filterTitle, styleProps.categoryTextStyle]}
      onApply={(selection) => resolve(toResult(selection))}
      onClose={() => reject()}
      onReset={() => resolve({})}
      resetButtonStyle={[styles.reset, styleProps.resetButtonStyle]}
      resetButtonTextStyle={[styles.resetText, styleProps.resetButtonTextStyle]}
      secondLevelHeaderStyle={[panelStyles.header, styleProps.secondLevelHeaderStyle]}
      secondLevelShowApply
      secondLevelShowClose
      secondLevelTitle={TITLE}
      secondLevelTitleStyle={[panelStyles.title, styleProps.secondLevelTitleStyle]}
      selectableRowProps={{
        markerIconStyle: styleProps.markerIconStyle,
        selectedTextStyle: [styles.selectedValue, styleProps.selectedTextStyle],
        style: styleProps.selectableRowStyle,
        textStyle: styleProps.selectableTextStyle,
      }}
      selectedItems={selectedRefinements}
      selectedValueStyle={[styles.summary, styleProps.selectedValueStyle]}
      showSelectedCount={false}
      showUnselected={false}
      singleFilterIds={SORT_ONLY}
    />
  </View>
);

/**
 * The modal in which the shopper selects filters. It resolves with the selected `refinements` and `sortBy`, or with
 * neither after a reset, and rejects when it is closed.
 */
export const FilterModal = makeModal(FilterPanel, { backdropStyle: { backgroundColor: '#fff' } });

const styles = StyleSheet.create({
  filter: { minHeight: 80 },
  summary: { color: '#6D6F73', fontSize: 14 },
  selectedValue: { fontSize: 15, fontWeight: '600' },
  reset: { borderRadius: 100 },
  resetText: { color: '#434343', fontSize: 18 },
});
