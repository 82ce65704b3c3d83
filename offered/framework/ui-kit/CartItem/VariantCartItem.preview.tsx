import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { style as StepperStyles } from '@offered/framework/ui-kit/Stepper/styles';
import { sampleLineItem } from './sampleLineItem';
import { VariantCartItem } from './VariantCartItem';

export default () => (
  <ComponentPreview name="VariantCartItem">
    <Lines />
  </ComponentPreview>
);

const onMoveToWishlist = () => undefined;

function Lines() {
  const { mutedColor, textColor, borderColor, palette } = useBackground();
  const styleProps = {
    itemDetailLabelStyle: { color: mutedColor },
    itemDetailValueStyle: { color: textColor },
    originalPriceStyle: { color: mutedColor },
    outOfStockTextStyle: { color: palette.error },
    priceStyle: { color: textColor },
    salePriceStyle: { color: palette.error },
    stepperProps: { qtyChangeImageStyle: { tintColor: textColor }, qtyStyle: { color: textColor } },
    stepperStyle: [StepperStyles.stepperHorizontalContainer, { borderColor }],
    style: { marginHorizontal: 0 },
    titleStyle: { color: textColor },
    wishlistButtonProps: { palette },
  };
  return (
    <>
      <Sample name="In stock, at a lower price">
        <VariantCartItem {...sampleLineItem} {...styleProps} onMoveToWishlist={onMoveToWishlist} />
      </Sample>
      <Sample name="Sold out">
        <VariantCartItem
          {...sampleLineItem}
          {...styleProps}
          onMoveToWishlist={onMoveToWishlist}
          originalPrice={undefined}
          title="リネンシャツ レギュラーフィット 長袖 オーガニックリネン100%"
          variants={sampleLineItem.variants?.map((variant) => ({ ...variant, available: false }))}
        />
      </Sample>
    </>
  );
}
