import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { types } from '@framework/ui-kit/style/palette';
import { PayPalCheckoutButton } from './PayPalCheckoutButton';

export default () => (
  <ComponentPreview name="PayPalCheckoutButton">
    <Buttons />
  </ComponentPreview>
);

function Buttons() {
  const { mutedColor } = useBackground();
  const tagLineStyle = [types.caption, { color: mutedColor, marginTop: 6 }];
  return (
    <>
      <Sample name="Gold">
        <PayPalCheckoutButton size="large" tagLineStyle={tagLineStyle} />
      </Sample>
      <Sample name="Blue, silver and black, as pills">
        <PayPalCheckoutButton shape="pill" size="large" tagLineStyle={tagLineStyle} theme="blue" />
        <PayPalCheckoutButton
          shape="pill"
          size="large"
          tagLine="分割払いもご利用いただけます"
          tagLineStyle={tagLineStyle}
          theme="silver"
          title="購入手続きへ"
        />
        <PayPalCheckoutButton shape="pill" size="large" tagLineStyle={tagLineStyle} theme="black" />
      </Sample>
    </>
  );
}
