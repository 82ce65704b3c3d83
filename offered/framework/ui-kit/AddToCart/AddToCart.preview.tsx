import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { style as stepperStyles } from '@offered/framework/ui-kit/Stepper/styles';
import { AddToCart } from './AddToCart';
import { sampleProduct } from './sampleProduct';

export default () => (
  <ComponentPreview name="AddToCart">
    <Rows />
  </ComponentPreview>
);

const shop = { addToCart: async () => undefined };

function Rows() {
  const { textColor, borderColor, palette } = useBackground();
  const text = { color: textColor };
  const selected = { borderColor: textColor };
  const styleProps = {
    buttonProps: { palette },
    stepperProps: {
      countLowerLimit: 1,
      countUpperLimit: 9,
      qtyChangeImageStyle: { tintColor: textColor },
      qtyStyle: text,
      stepperStyle: [stepperStyles.stepperHorizontalContainer, { borderColor, minHeight: 38 }],
    },
    swatchesProps: {
      label: true,
      labelTitleStyle: text,
      labelValueStyle: text,
      selectedColorContainerStyle: selected,
      selectedTextContainerStyle: selected,
      textStyle: text,
    },
  };
  return (
    <>
      <Sample name="Product with options">
        <AddToCart commerceDataSource={shop} product={sampleProduct} {...styleProps} />
      </Sample>
      <Sample name="Product without options">
        <AddToCart commerceDataSource={shop} product={{ id: 'card' }} {...styleProps} />
      </Sample>
    </>
  );
}
