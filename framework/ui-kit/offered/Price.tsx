import { kitI18n } from '@framework/ui-kit/translation/kitI18n';
import { type PriceProps, PriceText } from '../Price/PriceText';

export function Price(props: PriceProps) {
  return <PriceText {...props} format={(amount) => kitI18n.currency(amount)} />;
}
