import type { SelectedRefinements } from '@framework/shop-records/search/CommerceProductIndex';
import type { Refinement } from '@/records/shop/CorlaProductIndex';

/** Returns the values of a filter whose labels match the given ones exactly. */
export const findMatchingRefinementsFromParam = (
  refinementId: string,
  labels: readonly string[],
  refinements: readonly Refinement[],
): string[] =>
  labels.flatMap((label) =>
    refinements
      .filter(({ id }) => id === refinementId)
      .flatMap(({ values = [] }) => values)
      .filter((value) => value.label === label)
      .map(({ value }) => value),
  );

/** Converts a link's filters, given as comma-separated labels, to values that the list offers. */
export const getRefinementsFromQuery = (
  refinementQueries: Readonly<Record<string, string>>,
  refinements: readonly Refinement[],
): SelectedRefinements =>
  Object.fromEntries(
    Object.entries(refinementQueries).flatMap(([id, labels]) => {
      const values = labels ? findMatchingRefinementsFromParam(id, labels.split(','), refinements) : [];
      return values.length ? [[id, values]] : [];
    }),
  );
