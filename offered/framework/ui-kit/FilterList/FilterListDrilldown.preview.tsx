import { sampleFilters } from '@framework/app-builder/components/modals/sampleFilters';
import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { SelectableRow } from '@framework/ui-kit/SelectableRow';
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { FilterListDrilldown, type FilterListDrilldownProps } from './FilterListDrilldown';
import { SecondLevel } from './SecondLevel';

export default () => (
  <ComponentPreview name="FilterListDrilldown">
    <Sample name="With an apply button">
      <Panel />
    </Sample>
    <Sample name="With a close button, and buttons that float over the list">
      <Panel floatingReset onClose={noop} />
    </Sample>
    <Sample name="The values of a filter, with all options">
      <Values />
    </Sample>
  </ComponentPreview>
);

const noop = () => {};

function useElementStyles() {
  const { mutedColor, textColor, borderColor } = useBackground();
  return { border: { borderColor }, muted: { color: mutedColor }, text: { color: textColor } };
}

function Sheet({ children }: PropsWithChildren) {
  const { border } = useElementStyles();
  return <View style={[border, { borderWidth: 1, height: 440 }]}>{children}</View>;
}

function Panel(props: Partial<FilterListDrilldownProps>) {
  const { border, muted, text } = useElementStyles();
  return (
    <Sheet>
      <FilterListDrilldown
        filterHeader={border}
        filterTitleStyle={text}
        items={sampleFilters}
        itemStyle={border}
        itemTextStyle={text}
        onApply={noop}
        onReset={noop}
        selectedItems={{ color: ['red', 'ecru'], material: ['wool', 'silk', 'linen'] }}
        selectedValueStyle={muted}
        {...(!props.onClose && { applyButtonTextStyle: text, resetButtonTextStyle: text })}
        {...props}
      />
    </Sheet>
  );
}

function Values() {
  const { border, text } = useElementStyles();
  return (
    <Sheet>
      {sampleFilters.slice(1, 2).map((filter) => (
        <SecondLevel
          filter={filter}
          key={filter.id}
          onApply={noop}
          onBack={noop}
          onClose={noop}
          renderValue={({ index, item }) => (
            <SelectableRow selected={index > 0} style={border} textStyle={text} title={item.title} />
          )}
          secondLevelHeaderStyle={border}
          secondLevelShowApply
          secondLevelShowClose
          secondLevelTitleStyle={text}
        />
      ))}
    </Sheet>
  );
}
