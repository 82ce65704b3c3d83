import type { SelectedRefinements } from '@framework/shop-records/CommerceProductIndex';
import { hashKey } from '@tanstack/react-query';
import { useState } from 'react';
import { defaultCurrency } from '@/commerce/products/money';
import { AVAILABILITY_FILTER, type CorlaProductIndex } from '@/records/shop/CorlaProductIndex';

export type FilteredList = {
  /** The currency of the list's prices. Undefined while unknown. */
  currencyCode?: string;
  productIndex: CorlaProductIndex;
  /** The applied filters. */
  refinements?: SelectedRefinements;
};

/** The storefront's filter for products in stock. */
const AVAILABLE = '{"available":true}';

/** Returns a key for a list's sort order and filters. Ignores filters without values, and the order of values. */
const getListKey = (refinements: SelectedRefinements, sortBy: string | undefined): string => {
  const selected = Object.entries(refinements).filter(([, values]) => values.length);
  return hashKey([sortBy, Object.fromEntries(selected.map(([id, values]) => [id, [...values].sort()]))]);
};

/** Holds the shopper's selection in the sheet. The list doesn't change until it is applied. */
export function useFilterChoice({ currencyCode, productIndex, refinements = {} }: FilteredList) {
  const [selections, setSelections] = useState(refinements);
  const appliedSort = productIndex.sortingOptions?.find(({ isSelected }) => isSelected)?.id;
  const [sortBy, setSortBy] = useState(appliedSort);
  const [hidesSoldOut, setHidesSoldOut] = useState(
    () => refinements[AVAILABILITY_FILTER]?.includes(AVAILABLE) ?? false,
  );
  const filters = productIndex.refinements ?? [];
  const availability = filters.find(({ id }) => id === AVAILABILITY_FILTER);

  const setValues = (key: string, values: string[]) => setSelections({ ...selections, [key]: values });

  /** An empty list of stock values includes sold-out products. */
  const getRefinements = (): SelectedRefinements => {
    const inStock = availability?.values?.[0]?.value;
    if (!availability || (hidesSoldOut && !inStock)) return selections;
    return { ...selections, [availability.id]: hidesSoldOut && inStock ? [inStock] : [] };
  };

  return {
    availability,
    /** The filters that the sheet lists, such as color and size. */
    categories: filters.filter((filter) => filter !== availability),
    clear: () => setSelections({}),
    currencyCode: currencyCode ?? defaultCurrency,
    getRefinements,
    hidesSoldOut,
    /** Whether the selection matches the visible list. */
    isApplied: () => getListKey(getRefinements(), sortBy) === getListKey(refinements, appliedSort),
    selections,
    setSortBy,
    setValues,
    sortBy,
    sortingOptions: productIndex.sortingOptions ?? [],
    toggleSoldOut: () => setHidesSoldOut(!hidesSoldOut),
    toggleValue: (key: string, value: string) => {
      const values = selections[key] ?? [];
      const remaining = values.filter((selected) => selected !== value);
      setValues(key, remaining.length < values.length ? remaining : [...values, value]);
    },
  };
}

export type FilterChoice = ReturnType<typeof useFilterChoice>;
