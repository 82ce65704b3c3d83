import { FilterList, Selector } from '@offered/framework/ui-kit';
import { Text } from '@platform/media/text';
import { useState } from 'react';
import { Button, Modal, View } from 'react-native';

const colors = ['Red', 'Ecru', 'Navy'].map((title) => ({ title, value: title.toLowerCase() }));
const filters = ['Color', 'Detail 1'].map((title) => ({ id: title, title, values: colors }));
const sizes = Array.from({ length: 20 }, (_, index) => `Size ${index + 1}`);

/** A list of filters on a sheet, and a long list of options. */
export default function FilterListParts() {
  const [refinements, setRefinements] = useState<Record<string, string[]>>({});
  const [size, setSize] = useState('Size 12');
  const [isOpen, setOpen] = useState(false);
  return (
    <View>
      <Text>Shown: {JSON.stringify(refinements)}</Text>
      <Button onPress={() => setOpen(true)} title="Filters in One List" />
      <Selector
        items={sizes.map((label) => ({ label, value: label }))}
        onValueChange={setSize}
        selectedValue={size}
      />
      <Modal onRequestClose={() => setOpen(false)} visible={isOpen}>
        <FilterList
          items={filters}
          onApply={(selection) => {
            setRefinements(selection);
            setOpen(false);
          }}
          onReset={() => {}}
          selectedItems={refinements}
        />
      </Modal>
    </View>
  );
}
