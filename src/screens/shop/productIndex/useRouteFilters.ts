import { use, useLayoutEffect, useState } from 'react';
import { getRefinementsFromQuery } from './getRefinementsFromQuery';
import { PIPDataContext } from './PIPDataContext';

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
