import type { SelectedRefinements } from '@framework/commerce-integration';
import { useState } from 'react';
import { getShopCurrency } from '@/core/locale/shopMarket';
import { useLocale } from '@/core/locale/useLocale';
import { omitKeys } from '@/core/utilities/records';
import { PRICE_FILTER } from '@/screens/shop/filter/priceFilter';

type Choice = { filters: SelectedRefinements; currency: string | undefined };

/** The filters that the shopper has chosen for a list. A price ends with the currency that it was typed in. */
export function useChosenFilters() {
  const locale = useLocale();
  const currency = locale && getShopCurrency(locale);
  const [choice, setChoice] = useState<Choice>();
  const isOutdated = choice !== undefined && choice.currency !== currency;
  const chosen: SelectedRefinements | undefined = isOutdated
    ? omitKeys(choice.filters, [PRICE_FILTER])
    : choice?.filters;
  return {
    chosen,
    updateRefinements: (filters: SelectedRefinements) => setChoice({ filters, currency }),
  };
}
