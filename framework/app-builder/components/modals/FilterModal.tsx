import { type ModalControls, makeModal } from '@framework/app-builder/components/modals/pageModals';
import type { FilterItem } from '@framework/shop-records/legacy/LegacyProductIndex';
import { FilterListDrilldown } from '@framework/ui-kit/FilterList/FilterListDrilldown';
import type { Selection } from '@framework/ui-kit/FilterList/selection';
import { images } from '@framework/ui-kit/images/images';
import { kitI18n, translationKeys } from '@framework/ui-kit/translation/kitI18n';
import { StyleSheet, View } from 'react-native';
import { panelStyles } from './panelStyles';

type Props = ModalControls & { refinements?: readonly FilterItem[]; selectedRefinements?: Selection };

const TITLE = kitI18n.string(translationKeys.tarvik.filter.title);

const FilterPanel = ({ refinements = [], reject, resolve, selectedRefinements }: Props) => (
  <View style={panelStyles.panel}>
    <FilterListDrilldown
      applyButtonStyle={panelStyles.apply}
      applyButtonTextStyle={panelStyles.applyText}
      closeButtonStyle={panelStyles.close}
      closeIcon={images.close}
      filterHeader={panelStyles.header}
      filterTitleStyle={panelStyles.title}
      floatingReset
      items={refinements}
      itemStyle={styles.filter}
      itemTextStyle={panelStyles.filterTitle}
      onApply={(selection) => resolve(Object.keys(selection).length > 0 ? { refinements: selection } : {})}
      onClose={() => reject()}
      onReset={() => resolve({})}
      resetButtonStyle={styles.reset}
      resetButtonTextStyle={styles.resetText}
      secondLevelHeaderStyle={panelStyles.header}
      secondLevelShowApply
      secondLevelShowClose
      secondLevelTitle={TITLE}
      secondLevelTitleStyle={panelStyles.title}
      selectableRowProps={{ selectedTextStyle: styles.selectedValue }}
      selectedItems={selectedRefinements}
      selectedValueStyle={styles.summary}
      showSelectedCount={false}
      showUnselected={false}
    />
  </View>
);

/**
 * The modal in which the shopper selects filters. It resolves with the selected `refinements`, or without them after a
 * reset, and rejects when it is closed.
 */
export const FilterModal = makeModal(FilterPanel, { backdropStyle: { backgroundColor: '#fff' } });

const styles = StyleSheet.create({
  filter: { minHeight: 80 },
  summary: { color: '#6D6F73', fontSize: 14 },
  selectedValue: { fontSize: 15, fontWeight: '600' },
  reset: { borderRadius: 100 },
  resetText: { color: '#434343', fontSize: 18 },
});
