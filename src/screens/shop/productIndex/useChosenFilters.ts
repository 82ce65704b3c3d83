import type { SelectedRefinements } from '@framework/commerce-integration';
import { useState } from 'react';
import { useLocale } from '@/core/locale/useLocale';
import { omitKeys } from '@/core/utilities/records';
import { PRICE_FILTER } from '@/screens/shop/filter/priceFilter';

type Choice = { filters: SelectedRefinements; country: string | undefined };

/** The filters that the shopper has chosen for a list. A price ends with the country that it was chosen for. */
export function useChosenFilters() {
  const country = useLocale()?.currencyCountry;
  const [choice, setChoice] = useState<Choice>();
  const isStale = choice !== undefined && choice.country !== country;
  const chosen: SelectedRefinements | undefined = isStale
    ? omitKeys(choice.filters, [PRICE_FILTER])
    : choice?.filters;
  return {
    chosen,
    updateRefinements: (filters: SelectedRefinements) => setChoice({ filters, country }),
  };
}
