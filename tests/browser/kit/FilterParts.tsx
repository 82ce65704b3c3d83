import { FilterModal } from '@framework/app-builder/components/modals/FilterModal';
import { SortByModal } from '@framework/app-builder/components/modals/SortByModal';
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

/** The modals that filter and sort the product lists of published pages. */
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
          <FilterModal
            refinements={filters}
            reject={close}
            resolve={(result) => {
              setRefinements(Object(result).refinements ?? {});
              close();
            }}
            selectedRefinements={refinements}
          />
        )}
        {sheet === 'sort' && (
          <SortByModal
            reject={close}
            resolve={(option) => {
              setSort(Object(option).id);
              close();
            }}
            selectedSortingOption={sort}
            sortingOptions={sorts}
          />
        )}
      </Modal>
    </View>
  );
}
