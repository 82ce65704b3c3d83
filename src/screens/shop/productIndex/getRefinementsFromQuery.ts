import type { SelectedRefinements } from '@framework/commerce-integration';
import type { Refinement } from '@/records/shop/CorlaProductIndex';

/** The values of a filter that have exactly one of the given labels. */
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

/** Turns a link's filters, whose labels are separated by commas, into values that the list offers. */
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
