import type { ModalControls } from '@framework/app-builder/loader/shopForPages';
import type { FilterItem } from '@framework/shop-records/legacyRecords';
import { Button } from '@framework/ui-kit/Button';
import { NavArrow } from '@framework/ui-kit/NavArrow';
import { SelectableRow } from '@framework/ui-kit/SelectableRow';
import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ApplyButton, DARK_BLUE, ModalHeader, modalStyles } from './modalParts';

/** The selected values by filter id, in the order in which they were selected. */
export type Selection = Record<string, string[]>;

type Props = ModalControls & { refinements?: readonly FilterItem[]; selectedRefinements?: Selection };

/**
 * The modal in which the shopper selects filters. It resolves with the selected `refinements`, or without them after a
 * reset, and rejects when it is closed.
 */
export function FilterModal({ refinements = [], reject, resolve, selectedRefinements = {} }: Props) {
  const [selection, setSelection] = useState(selectedRefinements);
  const [openId, setOpenId] = useState<string>();
  const openFilter = refinements.find(({ id }) => id === openId);
  const hasSelection = Object.keys(selection).length > 0;

  const toggle = (id: string, value: string) =>
    setSelection((latest) => {
      const values = latest[id] ?? [];
      const isSelected = values.includes(value);
      return { ...latest, [id]: isSelected ? values.filter((each) => each !== value) : [...values, value] };
    });
  return (
    <View style={modalStyles.modal}>
      {/* Stays mounted while a filter is open, so that it keeps its scroll position. */}
      <View style={openFilter ? styles.hidden : styles.level}>
        <ModalHeader closeLabel="Done" onClose={reject}>
          <Text accessibilityRole="header" style={modalStyles.title}>
            Refine
          </Text>
        </ModalHeader>
        <ScrollView style={styles.level}>
          {refinements.map((filter) => (
            <FilterRow
              filter={filter}
              key={filter.id}
              onPress={() => setOpenId(filter.id)}
              selected={selection[filter.id]}
            />
          ))}
        </ScrollView>
        {hasSelection && (
          <Button
            light
            onPress={() => resolve({})}
            color="#000"
            size="large"
            style={styles.reset}
            title="Clear All"
            titleStyle={styles.resetText}
            underlayColor="#e9e9e9"
          />
        )}
      </View>
      {openFilter && (
        <View style={styles.level}>
          <ModalHeader closeLabel="Done" onClose={reject}>
            <Pressable
              accessibilityHint="Go back one filter level"
              accessibilityLabel={openFilter.title}
              accessibilityRole="button"
              onPress={() => setOpenId(undefined)}
              style={styles.back}
            >
              <NavArrow color={GRAY} style={styles.backArrow} />
              <Text style={modalStyles.title}>Filter</Text>
            </Pressable>
          </ModalHeader>
          <ScrollView style={styles.level}>
            {openFilter.values?.map(({ title, value }) => (
              <SelectableRow
                key={value}
                onPress={() => toggle(openFilter.id, value)}
                selected={selection[openFilter.id]?.includes(value)}
                selectedTextStyle={styles.selectedValue}
                title={title}
              />
            ))}
          </ScrollView>
        </View>
      )}
      <ApplyButton onPress={() => resolve(hasSelection ? { refinements: selection } : {})} title="APPLY" />
    </View>
  );
}

type RowProps = { filter: FilterItem; onPress: () => void; selected?: readonly string[] };

/** A row with a filter's name and its selected values, in the filter's own order. A press opens the filter. */
function FilterRow({ filter: { title, values = [] }, onPress, selected = [] }: RowProps) {
  const selectedTitles = values.filter(({ value }) => selected.includes(value)).map((value) => value.title);
  const summary = selectedTitles.join(', ');
  return (
    <Pressable
      accessibilityHint="Toggles Filter"
      accessibilityLabel={title}
      accessibilityRole="button"
      // The label hides the selected values from screen readers. Without a text, Android would keep announcing the
      // previous value.
      accessibilityValue={{ text: summary }}
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.rowText}>
        <Text style={styles.rowTitle}>{title}</Text>
        {summary !== '' && (
          <Text numberOfLines={1} style={styles.summary}>
            {summary}
          </Text>
        )}
      </View>
      <NavArrow color={GRAY} height={12} width={7} />
    </Pressable>
  );
}

const GRAY = '#6c6c6c';
const styles = StyleSheet.create({
  level: { flex: 1 },
  hidden: { display: 'none' },
  reset: { backgroundColor: '#fff', borderRadius: 100, marginHorizontal: 20 },
  resetText: { color: '#434343', fontSize: 18 },
  back: { alignItems: 'center', alignSelf: 'stretch', flexGrow: 1, justifyContent: 'center' },
  backArrow: { left: 15, position: 'absolute', transform: [{ rotate: '180deg' }] },
  selectedValue: { fontSize: 15, fontWeight: '600' },
  row: {
    alignItems: 'center',
    borderBottomColor: '#dedede',
    borderBottomWidth: StyleSheet.hairlineWidth,
    columnGap: 15,
    flexDirection: 'row',
    minHeight: 80,
    paddingHorizontal: 15,
    paddingVertical: 10,
  },
  rowText: { flex: 1, rowGap: 2 },
  rowTitle: { color: DARK_BLUE, fontSize: 17, fontWeight: '600' },
  summary: { color: '#6D6F73', fontSize: 14, maxWidth: 300 },
});
