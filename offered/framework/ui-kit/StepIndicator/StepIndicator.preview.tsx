import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { palette as kitPalette } from '@framework/ui-kit/style/palette';
import { images } from '@offered/framework/ui-kit/images/images';
import { StepIndicator } from './StepIndicator';

export default () => (
  <ComponentPreview name="StepIndicator">
    <Steps />
  </ComponentPreview>
);

const steps = ['Shipping', 'Payment', 'Review'].map((name, index) => ({ id: index + 1, name }));
const longSteps = ['Ship To', 'お支払い方法', 'Gift Card', 'Review Your Order'].map((name, index) => ({
  id: index + 1,
  name,
}));

/** The line's color is fixed, so it needs a light background. */
const onLine = { line: true, style: { backgroundColor: kitPalette.background } };

function Steps() {
  const { mutedColor, textColor, borderColor, palette, surfaceColor } = useBackground();
  const boxes = {
    completedIcon: images.check,
    completedIconStyle: { height: 16, tintColor: palette.primary, width: 16 },
    completedStyle: { borderColor },
    completedTextStyle: { color: textColor },
    currentStyle: { backgroundColor: surfaceColor, borderColor: textColor },
    currentTextStyle: { color: textColor, fontWeight: '600' },
    defaultStyle: { borderColor },
    defaultTextStyle: { color: mutedColor },
  } as const;
  return (
    <>
      <Sample name="Boxes, which can be pressed once completed">
        <StepIndicator currentStep={1} stepTitles={steps} {...boxes} />
        <StepIndicator currentStep={2} stepTitles={longSteps} {...boxes} />
      </Sample>
      <Sample name="A line">
        <StepIndicator currentStep={1} stepTitles={steps} {...onLine} />
        <StepIndicator currentStep={2} stepTitles={longSteps} {...onLine} />
        <StepIndicator currentStep={3} stepTitles={steps} {...onLine} />
      </Sample>
      <Sample name="A line of steps without numbers">
        <StepIndicator currentStep={1} stepTitles={['Bag', 'Shipping', 'Payment']} {...onLine} />
      </Sample>
    </>
  );
}
