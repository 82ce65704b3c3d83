import { NavArrow } from '@framework/ui-kit/NavArrow/NavArrow';
import { useBackground } from '@framework/ui-kit/previews/background';
import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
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

const doNothing = () => () => {};

export default () => (
  <KitPage name="Selector">
    <Sample name="Chosen">
      <Size selectedValue="L" />
    </Sample>
    <Sample name="Not yet chosen, with a placeholder and without">
      <Size placeholder="Choose a size" />
      <Size title="Size" />
    </Sample>
    <Sample name="The choices in its dialog">
      <View>
        <SelectorList items={sizes} onSelectChange={doNothing} selectedValue="S" />
      </View>
    </Sample>
  </KitPage>
);

function Size({ selectedValue, ...props }: Partial<ComponentProps<typeof Selector>>) {
  const { ink } = useBackground();
  const [value, setValue] = useState(selectedValue);
  return (
    <Selector
      items={sizes}
      labelStyle={{ color: ink }}
      onValueChange={setValue}
      renderDropdownArrow={() => (
        <NavArrow color={ink} height={10} style={{ transform: [{ rotate: '90deg' }] }} width={6} />
      )}
      selectButtonStyle={{ borderColor: ink }}
      selectedValue={value}
      {...props}
    />
  );
}
