import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Divider } from '@/components/ui/Divider';
import { ModalHeader } from '@/components/ui/ModalHeader';
import { i18n, keys } from '@/i18n/i18n';
import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import { useSystemBack } from '@/navigation/useSystemBack';
import type { PIPData } from '@/screens/shop/productIndex/PIPDataContext';
import { usePalette } from '@/theme/styles';
import { FilterCategory, FilterCategoryHeader } from './FilterCategory';
import { SortFilterOverview } from './SortFilterOverview';
import { type FilteredList, useFilterChoice } from './useFilterChoice';

type Props = ModalControls<void> & FilteredList & Pick<PIPData, 'updateRefinements' | 'updateSortBy'>;

/** The sheet to sort and filter a product list. Changes take effect on "Apply". */
export const PIPSortFilter = makeModal(
  ({ reject, resolve, updateRefinements, updateSortBy, ...list }: Props) => {
    const { iconPrimary } = usePalette();
    const choice = useFilterChoice(list);
    const [openId, setOpenId] = useState<string>();
    const category = choice.categories.find(({ id }) => id === openId);

    const closeCategory = () => setOpenId(undefined);
    useSystemBack(openId !== undefined, () => {
      closeCategory();
      return true;
    });

    const apply = () => {
      // A new query for the same list would reload it and scroll to the top.
      if (!choice.isApplied()) {
        updateSortBy(choice.sortBy);
        updateRefinements(choice.selections);
      }
      resolve();
    };
    return (
      <>
        <ModalHeader onClose={() => reject()} title={i18n.string(keys.pip.filterAndSort.title)} />
        <Divider color={iconPrimary} />
        <ScrollView
          contentContainerStyle={styles.content}
          // Each view starts at the top.
          key={openId}
          keyboardShouldPersistTaps="handled"
          stickyHeaderIndices={category && STICKY_HEADER_INDICES}
        >
          {category && <FilterCategoryHeader onBack={closeCategory} title={category.label} />}
          {category ? (
            <FilterCategory category={category} choice={choice} />
          ) : (
            <SortFilterOverview choice={choice} onFilterPress={setOpenId} />
          )}
        </ScrollView>
        <Divider />
        <CTAButton
          handleOnPress={apply}
          style={styles.apply}
          text={i18n.string(keys.pip.filterAndSort.apply)}
          textProps={APPLY_TEXT_PROPS}
          textType="proxima-2xs"
        />
      </>
    );
  },
);

/** The filter's header is sticky, since a list of brands is long. */
const STICKY_HEADER_INDICES = [0];
const APPLY_TEXT_PROPS = { letterSpacing: 2 };

const styles = StyleSheet.create({
  content: { padding: 20, paddingBottom: 60 },
  apply: { height: 48, margin: 20 },
});
