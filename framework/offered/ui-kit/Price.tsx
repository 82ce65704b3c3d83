import { type PriceProps, PriceText } from '@framework/offered/ui-kit/PriceText';
import { kitI18n } from '@framework/offered/ui-kit/translation/kitI18n';

export function Price(props: PriceProps) {
  return <PriceText {...props} format={(amount) => kitI18n.currency(amount)} />;
}
