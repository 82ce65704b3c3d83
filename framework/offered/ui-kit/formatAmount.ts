import { kitI18n } from '@framework/offered/ui-kit/translation/kitI18n';
import { tryFormat } from '@framework/offered/ui-kit/tryFormat';
import type { CurrencyValue } from '@framework/storefront-api/prices';

/** Formats an amount of money in English, like all of the kit's strings. */
export const formatAmount = (amount: CurrencyValue | undefined): string | undefined =>
  amount && tryFormat(() => kitI18n.currency(amount));
