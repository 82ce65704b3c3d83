import { sampleFilters } from '@framework/app-builder/components/modals/sampleFilters';
import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { View } from 'react-native';
import { FilterList } from './FilterList';

export default () => (
  <ComponentPreview name="FilterList">
    <Sample name="Selected values beside the filter">
      <Panel />
    </Sample>
    <Sample name="With a section open">
      <Panel isOpen />
    </Sample>
  </ComponentPreview>
);

const noop = () => {};

function Panel({ isOpen = false }) {
  const { textColor, borderColor } = useBackground();
  return (
    <View style={{ borderColor, borderWidth: 1, height: 420 }}>
      <FilterList
        accordionProps={{
          plusMinusStyle: { color: textColor },
          state: isOpen ? 'open' : 'closed',
          style: { borderColor },
        }}
        buttonContainerStyle={{ borderColor }}
        items={isOpen ? sampleFilters.slice(0, 2) : sampleFilters}
        itemTextStyle={{ color: textColor }}
        onApply={noop}
        onReset={noop}
        selectableRowProps={{ style: { borderColor }, textStyle: { color: textColor } }}
        selectedItems={{ color: ['red', 'ecru'], material: ['wool', 'silk', 'linen'] }}
      />
    </View>
  );
}
