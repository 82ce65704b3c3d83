import type { SelectedRefinements } from '@framework/commerce-integration';
import { useState } from 'react';
import { refinementToFilterItem, sortOptionToSortingOption } from '@/commerce/products/legacy/refinements';
import { getCachedLocale } from '@/core/locale/access';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { AVAILABILITY_FILTER } from './getFilterBubbles';
import { getListCurrency } from './priceFilter';

export type FilterListing = {
  productIndex: CorlaProductIndex;
  /** Those that the list is narrowed by. */
  refinements?: SelectedRefinements;
};

const IN_STOCK = '{"available":true}';

/** What the shopper chooses in the sheet; the list itself is left alone until they apply it. */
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

  /** An empty list says that the sold-out ones are wanted, too. */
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
