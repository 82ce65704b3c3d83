import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { Text } from '@platform/media/text';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { RadioButtonLine } from './RadioButtonLine';

export default () => (
  <ComponentPreview name="RadioButtonLine">
    <Sample name="One is selected">
      <Lines
        names={['standard delivery', '店舗受取', 'a courier who brings it within two hours and waits']}
      />
    </Sample>
    <Sample name="With a label beside the radio button">
      <Price />
    </Sample>
  </ComponentPreview>
);

function Price() {
  const { mutedColor } = useBackground();
  return <Lines label={<Text style={{ color: mutedColor }}>$12.00</Text>} names={['overnight']} />;
}

function Lines({ label, names }: { label?: ReactNode; names: string[] }) {
  const { textColor, borderColor } = useBackground();
  const [selected, setSelected] = useState(names[0]);
  return (
    <View accessibilityRole="radiogroup">
      {names.map((name) => (
        <RadioButtonLine
          active={name === selected}
          key={name}
          label={label}
          onPress={() => setSelected(name)}
          styleContainer={{ borderColor }}
          styleText={{ color: textColor }}
          styleTextActive={{ fontWeight: '600' }}
          text={name}
        />
      ))}
    </View>
  );
}
