import type { CurrencyValue } from '@framework/storefront-api/prices';
import { kitI18n } from '@framework/ui-kit/translation/kitI18n';
import { tryFormat } from '../Price/tryFormat';

/** Formats an amount of money in English, for the kit's own texts. */
export const formatAmount = (amount: CurrencyValue | undefined): string | undefined =>
  amount && tryFormat(() => kitI18n.currency(amount));
