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
  const { faint, ink, line, palette } = useBackground();
  const look = {
    itemDetailLabelStyle: { color: faint },
    itemDetailValueStyle: { color: ink },
    originalPriceStyle: { color: faint },
    outOfStockTextStyle: { color: palette.error },
    priceStyle: { color: ink },
    salePriceStyle: { color: palette.error },
    stepperProps: { qtyChangeImageStyle: { tintColor: ink }, qtyStyle: { color: ink } },
    stepperStyle: [StepperStyles.stepperHorizontalContainer, { borderColor: line }],
    style: { marginHorizontal: 0 },
    titleStyle: { color: ink },
    wishlistButtonProps: { palette },
  };
  return (
    <>
      <Sample name="In stock, at a lower price">
        <VariantCartItem {...sampleLine} {...look} onMoveToWishlist={onMoveToWishlist} />
      </Sample>
      <Sample name="Sold out">
        <VariantCartItem
          {...sampleLine}
          {...look}
          onMoveToWishlist={onMoveToWishlist}
          originalPrice={undefined}
          title="リネンシャツ レギュラーフィット 長袖 オーガニックリネン100%"
          variants={sampleLine.variants?.map((variant) => ({ ...variant, available: false }))}
        />
      </Sample>
    </>
  );
}
