import { View } from 'react-native';
import { useBackground } from './previews/background';
import { ComponentPreview, Sample } from './previews/ComponentPreview';
import { SelectableRow } from './SelectableRow';

export default () => (
  <ComponentPreview name="SelectableRow">
    <Rows />
  </ComponentPreview>
);

function Rows() {
  const { textColor, borderColor } = useBackground();
  const styleProps = { style: { borderColor }, textStyle: { color: textColor } };
  return (
    <>
      <Sample name="Checkboxes">
        <View>
          <SelectableRow selected title="Linen" {...styleProps} />
          <SelectableRow title="オーガニックコットン" {...styleProps} />
          <SelectableRow
            selected
            title="Wool, Cashmere and Everything Else That Has to Be Washed by Hand"
            {...styleProps}
          />
        </View>
      </Sample>
      <Sample name="Radio buttons">
        <View accessibilityRole="radiogroup">
          <SelectableRow radioButton selected title="Newest First" {...styleProps} />
          <SelectableRow radioButton title="Price, Low to High" {...styleProps} />
        </View>
      </Sample>
    </>
  );
}
