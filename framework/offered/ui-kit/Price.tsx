import { kitI18n } from '@framework/offered/ui-kit/translation/kitI18n';
import { type PriceProps, PriceText } from '@framework/ui-kit/PriceText';

export function Price(props: PriceProps) {
  return <PriceText {...props} format={(amount) => kitI18n.currency(amount)} />;
}
