import type { SelectedRefinements } from '@framework/commerce-integration';
import { useState } from 'react';
import { refinementToFilterItem, sortOptionToSortingOption } from '@/commerce/products/legacy/refinements';
import { getCachedLocale } from '@/core/locale/access';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { AVAILABILITY_FILTER } from './getFilterBubbles';
import { getListCurrency } from './priceFilter';

export type FilterListing = {
  productIndex: CorlaProductIndex;
  /** The filters in force. */
  refinements?: SelectedRefinements;
};

const IN_STOCK = '{"available":true}';

/** Holds the shopper's choices in the sheet. The list itself does not change until they are applied. */
export function useFilterChoice({ productIndex, refinements = {} }: FilterListing) {
  const [selections, setSelections] = useState(refinements);
  const [sortBy, setSortBy] = useState(
    () => productIndex.sortingOptions?.find(({ isSelected }) => isSelected)?.id,
  );
  const [hidesSoldOut, setHidesSoldOut] = useState(
    () => refinements[AVAILABILITY_FILTER]?.includes(IN_STOCK) ?? false,
  );
  const filters = (productIndex.refinements ?? []).map(refinementToFilterItem);
  const availability = filters.find(({ id }) => id === AVAILABILITY_FILTER);

  const setValues = (key: string, values: string[]) => setSelections({ ...selections, [key]: values });

  /** An empty list of stock values asks for sold-out products, too. */
  const getRefinements = (): SelectedRefinements => {
    const inStock = availability?.values?.[0]?.value;
    if (!availability || (hidesSoldOut && !inStock)) return selections;
    return { ...selections, [availability.id]: hidesSoldOut && inStock ? [inStock] : [] };
  };

  return {
    availability,
    categories: filters.filter((filter) => filter !== availability),
    clear: () => setSelections({}),
    currencyCode: getListCurrency(productIndex, getCachedLocale()),
    getRefinements,
    hidesSoldOut,
    selections,
    setSortBy,
    setValues,
    sortBy,
    sortingOptions: (productIndex.sortingOptions ?? []).map(sortOptionToSortingOption),
    toggleSoldOut: () => setHidesSoldOut(!hidesSoldOut),
    toggleValue: (key: string, value: string) => {
      const values = selections[key] ?? [];
      const others = values.filter((other) => other !== value);
      setValues(key, others.length < values.length ? others : [...values, value]);
    },
  };
}

export type FilterChoice = ReturnType<typeof useFilterChoice>;
