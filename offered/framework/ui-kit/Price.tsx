import { type PriceProps, PriceText } from '@offered/framework/ui-kit/PriceText';
import { kitI18n } from '@offered/framework/ui-kit/translation/kitI18n';

export function Price(props: PriceProps) {
  return <PriceText {...props} format={(amount) => kitI18n.currency(amount)} />;
}
