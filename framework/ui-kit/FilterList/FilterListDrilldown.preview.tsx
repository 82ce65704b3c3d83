import { useBackground } from '@framework/ui-kit/previews/background';
import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { SelectableRow } from '@framework/ui-kit/SelectableRow/SelectableRow';
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { FilterListDrilldown, type FilterListDrilldownProps } from './FilterListDrilldown';
import { SecondLevel } from './SecondLevel';
import { sampleFilters } from './sampleFilters';

export default () => (
  <KitPage name="FilterListDrilldown">
    <Sample name="With an apply button">
      <Panel />
    </Sample>
    <Sample name="With a close button, and buttons that float over the list">
      <Panel floatingReset onClose={log} />
    </Sample>
    <Sample name="The values of a filter, with all options">
      <Values />
    </Sample>
  </KitPage>
);

const log = () => {};

function usePartStyles() {
  const { mutedColor, textColor, borderColor } = useBackground();
  return { border: { borderColor }, faint: { color: mutedColor }, text: { color: textColor } };
}

function Sheet({ children }: PropsWithChildren) {
  const { border } = usePartStyles();
  return <View style={[border, { borderWidth: 1, height: 440 }]}>{children}</View>;
}

function Panel(props: Partial<FilterListDrilldownProps>) {
  const { border, faint, text } = usePartStyles();
  return (
    <Sheet>
      <FilterListDrilldown
        filterHeader={border}
        filterTitleStyle={text}
        items={sampleFilters}
        itemStyle={border}
        itemTextStyle={text}
        onApply={log}
        onReset={log}
        selectedItems={{ color: ['red', 'ecru'], material: ['wool', 'silk', 'linen'] }}
        selectedValueStyle={faint}
        {...(!props.onClose && { applyButtonTextStyle: text, resetButtonTextStyle: text })}
        {...props}
      />
    </Sheet>
  );
}

function Values() {
  const { border, text } = usePartStyles();
  return (
    <Sheet>
      {sampleFilters.slice(1, 2).map((filter) => (
        <SecondLevel
          filter={filter}
          key={filter.id}
          onApply={log}
          onBack={log}
          onClose={log}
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
