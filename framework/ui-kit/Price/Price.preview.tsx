import { Price } from '@framework/ui-kit/offered/Price';
import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { types } from '@framework/ui-kit/style/palette';
import Big from 'big.js';

const money = (value: number, currencyCode = 'USD') => ({ value: new Big(value), currencyCode });

export default () => (
  <ComponentPreview name="Price">
    <Prices />
  </ComponentPreview>
);

function Prices() {
  const { mutedColor, textColor, palette } = useBackground();
  const textStyles = {
    originalPriceStyle: [types.small, { color: mutedColor }],
    priceStyle: [types.regular, { color: textColor }],
    salePriceStyle: { color: palette.error },
  };
  return (
    <>
      <Sample name="Regular">
        <Price price={money(128)} {...textStyles} />
      </Sample>
      <Sample name="Reduced">
        <Price originalPrice={money(128)} price={money(89.5)} {...textStyles} />
      </Sample>
      <Sample name="Reduced, the original price first">
        <Price originalPrice={money(128)} originalPriceFirst price={money(89.5)} {...textStyles} />
      </Sample>
      <Sample name="Another currency">
        <Price originalPrice={money(19800, 'JPY')} price={money(12400, 'JPY')} {...textStyles} />
      </Sample>
    </>
  );
}
