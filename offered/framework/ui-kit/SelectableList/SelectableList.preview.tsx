import { defaultSortOptions } from '@framework/storefront-api/sorting';
import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import { SelectableList } from './SelectableList';

export default () => (
  <ComponentPreview name="SelectableList">
    <Sample name="With a selected item">
      <Sheet />
    </Sample>
    <Sample name="With radio marks, and a button to apply the choice">
      <Sheet applyButton radioButton />
    </Sample>
    <Sample name="Nothing to apply yet">
      <Sheet applyButton items={defaultSortOptions.slice(0, 2)} selectedId="" />
    </Sample>
  </ComponentPreview>
);

function Sheet({ selectedId = 'PRICE ASC', ...props }: Partial<ComponentProps<typeof SelectableList>>) {
  const { textColor, borderColor, palette } = useBackground();
  const [id, setId] = useState(selectedId);
  return (
    <View style={{ borderColor, borderWidth: 1, height: 240 }}>
      <SelectableList
        applyButtonStyle={{ backgroundColor: palette.primary }}
        applyButtonTextStyle={{ color: palette.onPrimary }}
        items={defaultSortOptions.slice(4)}
        onChange={(item) => setId(item.id)}
        selectableRow={{ style: { borderColor }, textStyle: { color: textColor } }}
        selectedId={id}
        {...props}
      />
    </View>
  );
}
