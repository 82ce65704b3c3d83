import type { SelectedRefinements } from '@framework/shop-records/CommerceProductIndex';
import { use, useLayoutEffect, useState } from 'react';
import type { Refinement } from '@/records/shop/CorlaProductIndex';
import { PIPDataContext } from './PIPDataContext';

/** Converts a link's filters, given as comma-separated labels, to values that the list offers. */
export const getRefinementsFromQuery = (
  refinementQueries: Readonly<Record<string, string>>,
  refinements: readonly Refinement[],
): SelectedRefinements =>
  Object.fromEntries(
    Object.entries(refinementQueries).flatMap(([id, labels]) => {
      const offered = refinements
        .filter((refinement) => refinement.id === id)
        .flatMap(({ values = [] }) => values);
      const selected = labels.split(',').flatMap((label) => offered.filter((value) => value.label === label));
      return selected.length ? [[id, selected.map(({ value }) => value)]] : [];
    }),
  );

/** Applies the filters of a page's link, once the list has loaded the available filters. */
export function useRouteFilters(refinementQueries?: Readonly<Record<string, string>>): void {
  const { productIndex, updateRefinements } = use(PIPDataContext);
  const [isApplied, setApplied] = useState(!refinementQueries);
  const availableFilters = productIndex?.refinements;

  // A layout effect, so that the unfiltered list is never painted.
  useLayoutEffect(() => {
    if (isApplied || !refinementQueries || !availableFilters) return;
    const selected = getRefinementsFromQuery(refinementQueries, availableFilters);
    if (Object.keys(selected).length) updateRefinements(selected);
    setApplied(true);
  }, [isApplied, availableFilters, refinementQueries, updateRefinements]);
}
