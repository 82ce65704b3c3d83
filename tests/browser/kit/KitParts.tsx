import { Accordion } from '@framework/ui-kit/Accordion/Accordion';
import type { CarouselController } from '@framework/ui-kit/MultiCarousel/usePagedList';
import { Pressable } from '@platform/controls/pressable';
import { useRef, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { MultiCarousel } from '@/components/ui/MultiCarousel';
import { Sheet } from '@/components/ui/Sheet';

const coats = ['Parka', 'Cape', 'Trench', 'Duffle'].map((id) => ({ id }));

const images = Array.from({ length: 200 }, (_, index) => ({ id: `Picture ${index + 1}` }));

/** The page for `kit.spec.ts`, with several components of the kit. */
export default function KitParts() {
  const [selected, setSelected] = useState('nothing');
  const [isOpen, setOpen] = useState(false);
  const renderCoat = ({ item }: { item: { id: string } }) => (
    <Pressable accessibilityRole="button" onPress={() => setSelected(item.id)} style={{ height: 200 }}>
      <Text>{item.id}</Text>
    </Pressable>
  );
  return (
    <ScrollView accessibilityLabel="Screen">
      <Text>Chosen: {selected}</Text>
      <MultiCarousel accessibilityLabel="Pages" data={coats} itemsPerPage={1} renderItem={renderCoat} />
      <MultiCarousel
        accessibilityLabel="Row"
        data={coats}
        hidePageIndicator
        itemsPerPage={1.5}
        noSnap
        renderItem={renderCoat}
      />
      <Accordion padding={10} title="Details">
        <View style={{ height: 120 }} />
      </Accordion>
      <Pressable accessibilityRole="button" onPress={() => setOpen(true)}>
        <Text>Size Chart</Text>
      </Pressable>
      <Sheet
        isOpen={isOpen}
        onClose={() => setOpen(false)}
        slidesIn
        style={{ height: 300 }}
        title="Size Chart"
      >
        <Text>Chest 96 cm</Text>
      </Sheet>
      <LongRow />
      <View style={{ height: 900 }} />
    </ScrollView>
  );
}

/** A row with more items than a list renders initially. */
function LongRow() {
  const [page, setPage] = useState(0);
  const controller = useRef<CarouselController>(null);
  return (
    <View>
      <Text>Page: {page + 1}</Text>
      <Pressable
        accessibilityRole="button"
        onPress={() => controller.current?.goTo(150, { animated: false })}
      >
        <Text>Go Far</Text>
      </Pressable>
      <MultiCarousel
        carouselController={controller}
        data={images}
        hidePageIndicator
        itemsPerPage={1}
        onSlideChange={({ nextIndex }) => setPage(nextIndex)}
        renderItem={({ item }) => <Text>{item.id}</Text>}
      />
    </View>
  );
}
