import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { types } from '@framework/ui-kit/style/palette';
import { Text } from '@platform/media/text';
import Big from 'big.js';
import { Totals } from './Totals';

const dollars = (value: number) => ({ currencyCode: 'USD', value: new Big(value) });

export default () => (
  <ComponentPreview name="Totals">
    <Summary />
  </ComponentPreview>
);

function Summary() {
  const { textColor, borderColor, palette } = useBackground();
  const text = [types.small, { color: textColor }];
  const bold = [types.regular, { color: textColor, fontWeight: '600' as const }];
  const row = { keyStyle: text, valueStyle: text };
  return (
    <Sample name="Amounts, texts and an element">
      <Totals
        totals={[
          { keyName: 'Subtotal', value: dollars(128), ...row },
          { keyName: 'お届け先への配送料（離島を除く）', value: 'Free', ...row },
          { keyName: 'Welcome Back Discount for Members', value: dollars(-12.8), ...row },
          {
            keyName: 'Estimated Taxes',
            value: <Text style={[types.small, { color: palette.primary }]}>Add an Address</Text>,
            ...row,
          },
          {
            keyName: 'Total',
            keyStyle: bold,
            style: { borderColor, borderTopWidth: 1, marginTop: 8, paddingTop: 8 },
            value: dollars(115.2),
            valueStyle: bold,
          },
        ]}
      />
    </Sample>
  );
}
