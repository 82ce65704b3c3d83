import { use, useLayoutEffect, useState } from 'react';
import { getRefinementsFromQuery } from './getRefinementsFromQuery';
import { PIPDataContext } from './PIPDataContext';

/** Narrows a page by the filters that its link names, once it is known which there are. */
export function useRouteFilters(refinementQueries?: Readonly<Record<string, string>>): void {
  const { productIndex, updateRefinements } = use(PIPDataContext);
  const [isDone, setDone] = useState(!refinementQueries);
  const offered = productIndex?.refinements;

  // Before the whole list is painted, which nobody has asked for.
  useLayoutEffect(() => {
    if (isDone || !refinementQueries || !offered) return;
    const selected = getRefinementsFromQuery(refinementQueries, offered);
    if (Object.keys(selected).length) updateRefinements(selected);
    setDone(true);
  }, [isDone, offered, refinementQueries, updateRefinements]);
}
