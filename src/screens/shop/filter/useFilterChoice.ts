import type { SelectedRefinements } from '@framework/shop-records/CommerceProductIndex';
import { hashKey } from '@tanstack/react-query';
import { useState } from 'react';
import { pricingCountryQuery } from '@/commerce/storefront/pricingCountry';
import { defaultCurrency } from '@/core/utilities/money';
import { AVAILABILITY_FILTER, type CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { useDefinedQuery } from '@/state/query/defineQuery';

export type FilteredList = {
  productIndex: CorlaProductIndex;
  /** The applied filters. */
  refinements?: SelectedRefinements;
};

/** The storefront's filters for products in stock, and for the others. */
const AVAILABLE = '{"available":true}';
const SOLD_OUT = '{"available":false}';

/** Returns a key for a list's sort order and filters. Ignores filters without values, and the order of values. */
const getListKey = (refinements: SelectedRefinements, sortBy: string | undefined): string => {
  const selected = Object.entries(refinements).filter(([, values]) => values.length);
  return hashKey([sortBy, Object.fromEntries(selected.map(([id, values]) => [id, [...values].sort()]))]);
};

/** Holds the shopper's selection in the sheet. The list doesn't change until it is applied. */
export function useFilterChoice({ productIndex, refinements = {} }: FilteredList) {
  const { data: country } = useDefinedQuery(pricingCountryQuery());
  const [selections, setSelections] = useState(
    // Only a link can list nothing but sold-out products. The sheet has no switch for it, so "Apply" ends it.
    refinements[AVAILABILITY_FILTER]?.includes(SOLD_OUT)
      ? { ...refinements, [AVAILABILITY_FILTER]: [] }
      : refinements,
  );
  const appliedSort = productIndex.sortingOptions?.find(({ isSelected }) => isSelected)?.id;
  const [sortBy, setSortBy] = useState(appliedSort);
  const hidesSoldOut = selections[AVAILABILITY_FILTER]?.includes(AVAILABLE) ?? false;
  const filters = productIndex.refinements ?? [];
  const availability = filters.find(({ id }) => id === AVAILABILITY_FILTER);

  const setValues = (key: string, values: string[]) => setSelections({ ...selections, [key]: values });

  return {
    availability,
    /** The filters that the sheet lists, such as color and size. */
    categories: filters.filter((filter) => filter !== availability),
    /** Doesn't change whether sold-out products are hidden. */
    clear: () => setSelections(hidesSoldOut ? { [AVAILABILITY_FILTER]: [AVAILABLE] } : {}),
    currencyCode: country?.currency.isoCode ?? defaultCurrency,
    hidesSoldOut,
    /** Whether the selection matches the visible list. */
    isApplied: () => getListKey(selections, sortBy) === getListKey(refinements, appliedSort),
    selections,
    setSortBy,
    setValues,
    sortBy,
    sortingOptions: productIndex.sortingOptions ?? [],
    toggleSoldOut: () => setValues(AVAILABILITY_FILTER, hidesSoldOut ? [] : [AVAILABLE]),
    toggleValue: (key: string, value: string) => {
      const values = selections[key] ?? [];
      const remaining = values.filter((selected) => selected !== value);
      setValues(key, remaining.length < values.length ? remaining : [...values, value]);
    },
  };
}

export type FilterChoice = ReturnType<typeof useFilterChoice>;
