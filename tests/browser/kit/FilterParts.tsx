import {
  FilterList,
  FilterListDrilldown,
  RefineActionBar,
  SelectableList,
  Selector,
} from '@framework/ui-kit/offered';
import { useState } from 'react';
import { Button, Modal, Text, View } from 'react-native';

const toValue = (title: string) => ({ title, value: title.toLowerCase() });
const colors = ['Red', 'Ecru', 'Navy', 'Black', 'Sand'].map(toValue);

/** More filters than fit on the screen. */
const filters = ['Color', ...Array.from({ length: 20 }, (_, index) => `Detail ${index + 1}`)].map(
  (title) => ({
    id: title,
    title,
    values: colors,
  }),
);

const sorts = ['Newest First', 'Cheapest First'].map((title) => ({ id: title, title }));

const sizes = Array.from({ length: 20 }, (_, index) => `Size ${index + 1}`);

/** A list of products with sheets to filter and sort it. */
export default function FilterParts() {
  const [refinements, setRefinements] = useState<Record<string, string[]>>({});
  const [sort, setSort] = useState('Newest First');
  const [size, setSize] = useState('Size 12');
  const [sheet, setSheet] = useState('');
  const close = () => setSheet('');
  const panel = {
    items: filters,
    onApply: (selection: typeof refinements) => {
      setRefinements(selection);
      close();
    },
    onReset: () => {},
    selectedItems: refinements,
  };
  return (
    <View>
      <Text>Shown: {JSON.stringify(refinements)}</Text>
      <Text>Sorted: {sort}</Text>
      <RefineActionBar onFilterPress={() => setSheet('filter')} onSortPress={() => setSheet('sort')} />
      <Button onPress={() => setSheet('list')} title="Filters in One List" />
      <Selector
        items={sizes.map((label) => ({ label, value: label }))}
        onValueChange={setSize}
        selectedValue={size}
      />
      <Modal onRequestClose={close} visible={sheet !== ''}>
        {sheet === 'filter' && <FilterListDrilldown {...panel} />}
        {sheet === 'list' && <FilterList {...panel} />}
        {sheet === 'sort' && (
          <SelectableList
            items={sorts}
            onChange={({ id }) => {
              setSort(id);
              close();
            }}
            selectedId={sort}
          />
        )}
      </Modal>
    </View>
  );
}
