import { type PriceProps, PriceText } from '@offered/framework/ui-kit/PriceText';
import { i18n } from '@/i18n/i18n';

/** The UI kit's price, in the shopper's language. */
export function Price(props: PriceProps) {
  return <PriceText {...props} format={(amount) => i18n.currency(amount)} />;
}
