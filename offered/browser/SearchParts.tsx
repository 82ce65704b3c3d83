import { SearchBar, SearchModal } from '@offered/framework/ui-kit';
import { images } from '@offered/framework/ui-kit/images/images';
import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

const coats = ['Parka', 'Trench Coat', 'Duffle Coat'].map((title) => ({ title }));

/** A page with a button that opens a search, and a text that shows the result. */
export default function SearchParts() {
  const [selected, setSelected] = useState('nothing');
  const [isOpen, setOpen] = useState(false);
  const [typed, setTyped] = useState('');
  const close = (title = 'nothing') => {
    setSelected(title);
    setOpen(false);
    setTyped('');
  };
  const searchBarProps: ComponentProps<typeof SearchBar> = { clearButtonMode: 'always', showCancel: true };
  return (
    <SafeAreaProvider>
      <Text>Chosen: {selected}</Text>
      <Pressable accessibilityRole="button" onPress={() => setOpen(true)}>
        <Text>Find a Coat</Text>
      </Pressable>
      <View style={{ marginTop: 200 }}>
        <SearchBar
          accessibilityLabel="Stores"
          onCancel={() => setSelected('no store')}
          onSubmit={setSelected}
          rightBtnAccessibilityLabel="Look Up"
          rightBtnIcon={images.search}
          showCancel
          showRightBtnIcon
        />
      </View>
      <SearchModal
        onClose={close}
        onInputChange={setTyped}
        onInputSubmit={close}
        onResultPress={({ title }) => close(title ?? '')}
        results={
          typed ? coats.filter(({ title }) => title.toLowerCase().includes(typed.toLowerCase())) : null
        }
        searchBarProps={searchBarProps}
        visible={isOpen}
      />
    </SafeAreaProvider>
  );
}
