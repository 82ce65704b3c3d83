import { I18nHelper } from '@framework/i18n/I18nHelper';
import type { CurrencyValue } from '@framework/storefront-api/prices';
import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { types } from '@framework/ui-kit/style/palette';
import Big from 'big.js';
import { PriceText } from './PriceText';

const i18n = new I18nHelper();
const money = (value: number, currencyCode = 'USD') => ({ value: new Big(value), currencyCode });

export default () => (
  <ComponentPreview name="Price">
    <Prices />
  </ComponentPreview>
);

function Prices() {
  const { mutedColor, textColor, palette } = useBackground();
  const textProps = {
    format: (amount: CurrencyValue) => i18n.currency(amount),
    originalPriceStyle: [types.small, { color: mutedColor }],
    priceStyle: [types.regular, { color: textColor }],
    salePriceStyle: { color: palette.error },
  };
  return (
    <>
      <Sample name="Regular">
        <PriceText price={money(128)} {...textProps} />
      </Sample>
      <Sample name="Reduced">
        <PriceText originalPrice={money(128)} price={money(89.5)} {...textProps} />
      </Sample>
      <Sample name="Reduced, the original price first">
        <PriceText originalPrice={money(128)} originalPriceFirst price={money(89.5)} {...textProps} />
      </Sample>
      <Sample name="Another currency">
        <PriceText originalPrice={money(19800, 'JPY')} price={money(12400, 'JPY')} {...textProps} />
      </Sample>
    </>
  );
}
