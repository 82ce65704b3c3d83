import type { CurrencyValue } from '@framework/storefront-api/prices';
import { kitI18n } from '@offered/framework/ui-kit/translation/kitI18n';
import { tryFormat } from '@offered/framework/ui-kit/tryFormat';

/** Formats an amount of money in English, like all of the kit's strings. */
export const formatAmount = (amount: CurrencyValue | undefined): string | undefined =>
  amount && tryFormat(() => kitI18n.currency(amount));
