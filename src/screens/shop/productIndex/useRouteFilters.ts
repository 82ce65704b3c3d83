import { use, useLayoutEffect, useState } from 'react';
import { getRefinementsFromQuery } from './getRefinementsFromQuery';
import { PIPDataContext } from './PIPDataContext';

/** Applies the filters of a page's link, once the list has loaded the available filters. */
export function useRouteFilters(refinementQueries?: Readonly<Record<string, string>>): void {
  const { productIndex, updateRefinements } = use(PIPDataContext);
  const [isDone, setDone] = useState(!refinementQueries);
  const offered = productIndex?.refinements;

  // A layout effect, so that the unfiltered list is never painted.
  useLayoutEffect(() => {
    if (isDone || !refinementQueries || !offered) return;
    const selected = getRefinementsFromQuery(refinementQueries, offered);
    if (Object.keys(selected).length) updateRefinements(selected);
    setDone(true);
  }, [isDone, offered, refinementQueries, updateRefinements]);
}
