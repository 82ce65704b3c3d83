import { style as stepperSheet } from '@framework/ui-kit/offered/Stepper/styles';
import { useBackground } from '@framework/ui-kit/previews/background';
import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { AddToCart } from './AddToCart';
import { sampleProduct } from './sampleProduct';

export default () => (
  <KitPage name="AddToCart">
    <Rows />
  </KitPage>
);

const shop = { addToCart: async () => undefined };

function Rows() {
  const { ink, line, palette } = useBackground();
  const text = { color: ink };
  const selected = { borderColor: ink };
  const look = {
    buttonProps: { palette },
    stepperProps: {
      countLowerLimit: 1,
      countUpperLimit: 9,
      qtyChangeImageStyle: { tintColor: ink },
      qtyStyle: text,
      stepperStyle: [stepperSheet.stepperHorizontalContainer, { borderColor: line, minHeight: 38 }],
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
      <Sample name="Of a product with options">
        <AddToCart commerceDataSource={shop} product={sampleProduct} {...look} />
      </Sample>
      <Sample name="Of one without">
        <AddToCart commerceDataSource={shop} product={{ id: 'card' }} {...look} />
      </Sample>
    </>
  );
}
