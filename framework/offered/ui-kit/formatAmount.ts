import type { CurrencyValue } from '@framework/storefront-api/prices';
import { tryFormat } from '@framework/ui-kit/Price/tryFormat';
import { kitI18n } from '@framework/ui-kit/translation/kitI18n';

/** Formats an amount of money in English, like all of the kit's strings. */
export const formatAmount = (amount: CurrencyValue | undefined): string | undefined =>
  amount && tryFormat(() => kitI18n.currency(amount));
