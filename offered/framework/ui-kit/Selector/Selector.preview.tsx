import { NavArrow } from '@framework/ui-kit/NavArrow';
import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import { Selector } from './Selector';
import { SelectorList } from './SelectorList';

const sizes = [
  { label: 'Extra Small', value: 'XS' },
  { label: '小さめ', value: 'S' },
  { disabled: true, label: 'Medium', value: 'M' },
  { label: 'Large, Cut Wide Enough to Be Worn over a Jacket or Two', value: 'L' },
  { label: 'Extra Large', value: 'XL' },
];

const createNoop = () => () => {};

export default () => (
  <ComponentPreview name="Selector">
    <Sample name="Selected">
      <Size selectedValue="L" />
    </Sample>
    <Sample name="Nothing selected, with and without a placeholder">
      <Size placeholder="Choose a size" />
      <Size title="Size" />
    </Sample>
    <Sample name="The items in its dialog">
      <View>
        <SelectorList items={sizes} onSelectChange={createNoop} selectedValue="S" />
      </View>
    </Sample>
  </ComponentPreview>
);

function Size({ selectedValue, ...props }: Partial<ComponentProps<typeof Selector>>) {
  const { textColor } = useBackground();
  const [value, setValue] = useState(selectedValue);
  return (
    <Selector
      items={sizes}
      labelStyle={{ color: textColor }}
      onValueChange={setValue}
      renderDropdownArrow={() => (
        <NavArrow color={textColor} height={10} style={{ transform: [{ rotate: '90deg' }] }} width={6} />
      )}
      selectButtonStyle={{ borderColor: textColor }}
      selectedValue={value}
      {...props}
    />
  );
}
