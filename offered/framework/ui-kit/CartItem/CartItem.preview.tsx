import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { Text } from '@platform/media/text';
import { CartItem } from './CartItem';
import { sampleLineItem } from './sampleLineItem';

export default () => (
  <ComponentPreview name="CartItem">
    <Lines />
  </ComponentPreview>
);

function Lines() {
  const { textColor, palette } = useBackground();
  // The colors of the details and the stepper are fixed, and need a light background.
  const lightBackground = { backgroundColor: palette.background, paddingVertical: 10 };
  return (
    <>
      <Sample name="Default">
        <CartItem {...sampleLineItem} itemText="Linen Shirt, Medium" style={lightBackground} />
      </Sample>
      <Sample name="Without an image, and with custom elements">
        <CartItem
          {...sampleLineItem}
          images={[]}
          renderDetails={({ title }) => <Text style={{ color: textColor }}>{title}</Text>}
          removeButtonTextStyle={{ color: palette.primary }}
          renderPromo={() => <Text style={{ color: palette.error, marginTop: 8 }}>2 for 1 until Sunday</Text>}
          renderStepper={({ quantity }) => (
            <Text style={{ color: textColor }}>{`Quantity: ${quantity}`}</Text>
          )}
        />
      </Sample>
    </>
  );
}
