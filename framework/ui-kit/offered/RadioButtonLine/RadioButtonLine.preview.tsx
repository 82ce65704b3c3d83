import { useBackground } from '@framework/ui-kit/previews/background';
import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { Text } from '@platform/media/text';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { RadioButtonLine } from './RadioButtonLine';

export default () => (
  <KitPage name="RadioButtonLine">
    <Sample name="One of them is chosen">
      <Lines
        names={['standard delivery', '店舗受取', 'a courier who brings it within two hours and waits']}
      />
    </Sample>
    <Sample name="With something beside the ring">
      <Price />
    </Sample>
  </KitPage>
);

function Price() {
  const { faint } = useBackground();
  return <Lines label={<Text style={{ color: faint }}>$12.00</Text>} names={['overnight']} />;
}

function Lines({ label, names }: { label?: ReactNode; names: string[] }) {
  const { ink, line } = useBackground();
  const [selected, setSelected] = useState(names[0]);
  return (
    <View accessibilityRole="radiogroup">
      {names.map((name) => (
        <RadioButtonLine
          active={name === selected}
          key={name}
          label={label}
          onPress={() => setSelected(name)}
          styleContainer={{ borderColor: line }}
          styleText={{ color: ink }}
          styleTextActive={{ fontWeight: '600' }}
          text={name}
        />
      ))}
    </View>
  );
}
