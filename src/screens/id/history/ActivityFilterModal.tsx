/*
 * Shows a list of activity types to tick, and hands the choice back through `resolve`. Ticks
 * change a draft in local state, so the caller sees nothing until "Apply" resolves with the whole
 * draft. Closing from the header resolves without a value, which tells the caller to keep its
 * current filter. "Clear all" empties the draft but leaves the modal open, so it also needs
 * "Apply" to take effect.
 */
import { Fragment, useState } from 'react';
import { Image, ScrollView, StyleSheet } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Divider } from '@/components/ui/Divider';
import { ModalHeader } from '@/components/ui/ModalHeader';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useLocale } from '@/core/locale/useLocale';
import { compareStrings } from '@/core/utilities/lists';
import { i18n, keys } from '@/i18n/i18n';
import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import type { ActivityFilter } from '@/records/loyalty/activities';
import { assetsImages } from '@/theme/images/assetsImages';
import { useTheme } from '@/theme/ThemeProvider';

const { activityTypes } = keys.id_v2.loyalty.activities;

/** The activity types that the history can be filtered by, with the i18n keys of their labels. */
const options: readonly [type: ActivityFilter, labelKey: string][] = [
  ['Achievement', activityTypes.achievement],
  ['DrawingEntry', activityTypes.drawingEntry],
  ['EarlyAccess', activityTypes.earlyAccess],
  ['ExclusiveAccess', activityTypes.exclusiveAccess],
  ['ExclusiveContent', activityTypes.exclusiveContent],
  ['Icon', activityTypes.icon],
  ['LoyaltyCard', activityTypes.loyaltyCard],
  ['LoyaltyPoint', activityTypes.loyaltyPoint],
  ['Moment', activityTypes.moment],
  ['Order', activityTypes.order],
  ['Tier', activityTypes.tier],
];

/**
 * The arrays are readonly because the draft starts as the caller's own array. Changing it in place
 * would alter the caller's filter before "Apply".
 */
type Props = ModalControls<readonly ActivityFilter[]> & { initialTypes: readonly ActivityFilter[] };

/** Selects the activity types that the history shows. Resolves with them on "Apply". */
export const ActivityFilterModal = makeModal(({ initialTypes, resolve }: Props) => {
  const theme = useTheme();
  // Without a locale this is undefined, and the rows are sorted.
  const isJapanese = useLocale()?.isJALanguage;
  // `initialTypes` counts on the first render only; later changes to the prop don't reset the
  // draft.
  const [types, setTypes] = useState(initialTypes);
  // Labels are looked up during rendering, since `options` holds just their keys. `map` also makes
  // a new array, so the sort below can work in place without reordering `options`.
  const rows = options.map(([type, labelKey]) => ({ type, label: i18n.string(labelKey) }));
  // Japanese labels have no alphabetical order.
  if (!isJapanese) rows.sort((first, second) => compareStrings(first.label, second.label));
  return (
    <>
      <ModalHeader onClose={() => resolve()} title={i18n.string(keys.filterModal.title)} />
      <ScrollView style={styles.list}>
        <Divider />
        {rows.map(({ label, type }) => {
          const isSelected = types.includes(type);
          // With Order and Tier ticked, pressing Order leaves Tier, and pressing Icon gives Order,
          // Tier, Icon. New types go to the end, so the draft follows the order of the presses and
          // not that of the rows.
          const otherTypes = types.filter((other) => other !== type);
          return (
            <Fragment key={type}>
              <Pressable
                accessibilityLabel={label}
                accessibilityRole="button"
                aria-selected={isSelected}
                onPress={() => setTypes(isSelected ? otherTypes : [...types, type])}
                style={styles.row}
              >
                <Text type="proxima-sm">{label}</Text>
                {isSelected && (
                  <Image source={theme === 'dark' ? assetsImages.whiteCheck : assetsImages.check} />
                )}
              </Pressable>
              <Divider />
            </Fragment>
          );
        })}
      </ScrollView>
      {types.length > 0 && (
        <CTAButton
          handleOnPress={() => setTypes([])}
          style={styles.button}
          text={i18n.string(keys.filterModal.clearAll)}
          type="secondary"
        />
      )}
      <CTAButton
        handleOnPress={() => resolve(types)}
        style={styles.button}
        text={i18n.string(keys.filterModal.apply)}
      />
    </>
  );
});

/**
 * The list takes the height that is left, which keeps the buttons below it while the rows scroll.
 */
const styles = StyleSheet.create({
  list: { flex: 1, marginBottom: 20 },
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    height: 40,
    justifyContent: 'space-between',
    paddingHorizontal: 20,
  },
  button: { marginBottom: 20, marginHorizontal: 20 },
});
