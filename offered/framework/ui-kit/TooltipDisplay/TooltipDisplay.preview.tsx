import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { types } from '@framework/ui-kit/style/palette';
import { Text } from '@platform/media/text';
import { View } from 'react-native';
import { TooltipDisplay } from './TooltipDisplay';

export default () => (
  <ComponentPreview name="TooltipDisplay">
    <Sample name="With the arrow at the top">
      <Bubble text="Points are added when your order has been shipped." />
    </Sample>
    <Sample name="At the bottom, on either side">
      <Bubble positionX="left" positionY="bottom" text="ポイントは発送時に加算されます。" />
      <Bubble positionX="right" positionY="bottom" text="Free returns" />
    </Sample>
  </ComponentPreview>
);

function Bubble({ text, ...arrow }: { text: string; positionX?: string; positionY?: string }) {
  return (
    <View style={{ height: 84 }}>
      <TooltipDisplay show style={{ left: 0, top: 8 }} {...arrow}>
        <Text style={types.small}>{text}</Text>
      </TooltipDisplay>
    </View>
  );
}
