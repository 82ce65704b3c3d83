import { useBackground } from '@framework/ui-kit/previews/background';
import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { View } from 'react-native';
import { SelectableRow } from './SelectableRow';

export default () => (
  <KitPage name="SelectableRow">
    <Rows />
  </KitPage>
);

function Rows() {
  const { ink, line } = useBackground();
  const look = { style: { borderColor: line }, textStyle: { color: ink } };
  return (
    <>
      <Sample name="Any number of them">
        <View>
          <SelectableRow selected title="Linen" {...look} />
          <SelectableRow title="オーガニックコットン" {...look} />
          <SelectableRow
            selected
            title="Wool, Cashmere and Everything Else That Has to Be Washed by Hand"
            {...look}
          />
        </View>
      </Sample>
      <Sample name="One of them">
        <View accessibilityRole="radiogroup">
          <SelectableRow radioButton selected title="Newest First" {...look} />
          <SelectableRow radioButton title="Price, Low to High" {...look} />
        </View>
      </Sample>
    </>
  );
}
