import { style as StepperStyles } from '@framework/ui-kit/offered/Stepper/styles';
import { useBackground } from '@framework/ui-kit/previews/background';
import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { sampleLine } from './sampleLine';
import { VariantCartItem } from './VariantCartItem';

export default () => (
  <KitPage name="VariantCartItem">
    <Lines />
  </KitPage>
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
        <VariantCartItem {...sampleLine} {...styleProps} onMoveToWishlist={onMoveToWishlist} />
      </Sample>
      <Sample name="Sold out">
        <VariantCartItem
          {...sampleLine}
          {...styleProps}
          onMoveToWishlist={onMoveToWishlist}
          originalPrice={undefined}
          title="リネンシャツ レギュラーフィット 長袖 オーガニックリネン100%"
          variants={sampleLine.variants?.map((variant) => ({ ...variant, available: false }))}
        />
      </Sample>
    </>
  );
}
