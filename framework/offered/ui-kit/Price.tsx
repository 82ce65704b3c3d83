import { type PriceProps, PriceText } from '@framework/ui-kit/Price/PriceText';
import { kitI18n } from '@framework/ui-kit/translation/kitI18n';

export function Price(props: PriceProps) {
  return <PriceText {...props} format={(amount) => kitI18n.currency(amount)} />;
}
