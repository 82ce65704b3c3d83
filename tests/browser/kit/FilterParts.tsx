import { FilterListDrilldown } from '@framework/ui-kit/FilterList/FilterListDrilldown';
import { SelectableList } from '@framework/ui-kit/SelectableList/SelectableList';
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

/** A list of products with sheets to filter and sort it. */
export default function FilterParts() {
  const [refinements, setRefinements] = useState<Record<string, string[]>>({});
  const [sort, setSort] = useState('Newest First');
  const [sheet, setSheet] = useState('');
  const close = () => setSheet('');
  return (
    <View>
      <Text>Shown: {JSON.stringify(refinements)}</Text>
      <Text>Sorted: {sort}</Text>
      <Button onPress={() => setSheet('filter')} title="Filter" />
      <Button onPress={() => setSheet('sort')} title="Sort" />
      <Modal onRequestClose={close} visible={sheet !== ''}>
        {sheet === 'filter' && (
          <FilterListDrilldown
            items={filters}
            onApply={(selection) => {
              setRefinements(selection);
              close();
            }}
            onReset={() => {}}
            selectedItems={refinements}
          />
        )}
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
