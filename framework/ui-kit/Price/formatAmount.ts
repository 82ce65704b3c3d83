import type { CurrencyValue } from '@framework/storefront-api/prices';
import { kitI18n } from '@framework/ui-kit/translation/kitI18n';
import { writeAmount } from './writeAmount';

/** For texts of the kit that hold an amount. */
export const formatAmount = (amount: CurrencyValue | undefined): string | undefined =>
  amount && writeAmount(() => kitI18n.currency(amount));
