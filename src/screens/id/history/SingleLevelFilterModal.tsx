import { Fragment, useState } from 'react';
import { Image, ScrollView, StyleSheet } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { CTAButtonTypes } from '@/components/ui/CTAButton/types';
import { Divider } from '@/components/ui/Divider/Divider';
import { ModalHeader } from '@/components/ui/ModalHeader/ModalHeader';
import { Pressable } from '@/components/ui/Pressable/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { compareStrings } from '@/core/utilities/lists';
import { i18n, keys } from '@/i18n/i18n';
import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import { assetsImages } from '@/theme/images/assetsImages';
import { useTheme } from '@/theme/ThemeProvider';

type Option = readonly [key: string, label: string];
type Selection = Readonly<Record<string, boolean>>;

type Props = ModalControls<void> & {
  /** Labels by option key. */
  options: Readonly<Record<string, string>>;
  initialFilters?: Selection;
  /** The sort order of the options. By default they are sorted by label. */
  filtersSort?: (first: Option, second: Option) => number;
  onApply: (selection: Selection) => void;
};

const byLabel = ([, first]: Option, [, second]: Option) => compareStrings(first, second);

/** A multi-select list of filter options. Changes take effect on "Apply". */
export const SingleLevelFilterModal = makeModal(
  ({ filtersSort = byLabel, initialFilters = {}, onApply, options, resolve }: Props) => {
    const theme = useTheme();
    const [selection, setSelection] = useState(initialFilters);
    const isAnySelected = Object.values(selection).includes(true);
    const apply = () => {
      onApply(selection);
      resolve();
    };
    return (
      <>
        <ModalHeader onClose={() => resolve()} title={i18n.string(keys.filterModal.title)} />
        <ScrollView style={styles.list}>
          <Divider />
          {Object.entries(options)
            .sort(filtersSort)
            .map(([key, label]) => (
              <Fragment key={key}>
                <Pressable
                  accessibilityLabel={label}
                  accessibilityRole="button"
                  aria-selected={selection[key] === true}
                  onPress={() => setSelection({ ...selection, [key]: !selection[key] })}
                  style={styles.row}
                >
                  <Text type="proxima-sm">{label}</Text>
                  {selection[key] && (
                    <Image source={theme === 'dark' ? assetsImages.whiteCheck : assetsImages.check} />
                  )}
                </Pressable>
                <Divider />
              </Fragment>
            ))}
        </ScrollView>
        {isAnySelected && (
          <CTAButton
            handleOnPress={() => setSelection({})}
            style={styles.clear}
            text={i18n.string(keys.filterModal.clearAll)}
            type={CTAButtonTypes.secondary}
          />
        )}
        <CTAButton handleOnPress={apply} style={styles.apply} text={i18n.string(keys.filterModal.apply)} />
      </>
    );
  },
);

const styles = StyleSheet.create({
  list: { flex: 1, marginBottom: 20 },
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    height: 40,
    justifyContent: 'space-between',
    paddingHorizontal: 20,
  },
  clear: { marginBottom: 20, marginHorizontal: 20 },
  apply: { marginBottom: 20, marginHorizontal: 20 },
});
