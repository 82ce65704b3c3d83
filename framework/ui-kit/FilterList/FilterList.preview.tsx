import { useBackground } from '@framework/ui-kit/previews/background';
import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { View } from 'react-native';
import { FilterList } from './FilterList';
import { sampleFilters } from './sampleFilters';

export default () => (
  <KitPage name="FilterList">
    <Sample name="What is chosen stands beside the filter">
      <Panel />
    </Sample>
    <Sample name="With a section open">
      <Panel isOpen />
    </Sample>
  </KitPage>
);

const log = () => {};

function Panel({ isOpen = false }) {
  const { ink, line } = useBackground();
  return (
    <View style={{ borderColor: line, borderWidth: 1, height: 420 }}>
      <FilterList
        accordionProps={{
          plusMinusStyle: { color: ink },
          state: isOpen ? 'open' : 'closed',
          style: { borderColor: line },
        }}
        buttonContainerStyle={{ borderColor: line }}
        items={isOpen ? sampleFilters.slice(0, 2) : sampleFilters}
        itemTextStyle={{ color: ink }}
        onApply={log}
        onReset={log}
        selectableRowProps={{ style: { borderColor: line }, textStyle: { color: ink } }}
        selectedItems={{ color: ['red', 'ecru'], material: ['wool', 'silk', 'linen'] }}
      />
    </View>
  );
}
