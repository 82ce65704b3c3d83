import type { ProductIndexRecord } from './ProductIndexRecord';

type Refinements = Pick<ProductIndexRecord, 'refinements' | 'selectedRefinements'>;

export type HiddenRefinements = {
  /** The ids of refinements that are not offered. */
  refinementBlacklist?: readonly string[];
  /** The ids of refinements that are not shown as selected. They default to those that are not offered. */
  selectedRefinementBlacklist?: readonly string[];
};

/** Removes refinements that shoppers should not see. A listing without selected values keeps all refinements. */
export function hideRefinements(
  { refinements, selectedRefinements }: Refinements,
  { refinementBlacklist = [], selectedRefinementBlacklist = refinementBlacklist }: HiddenRefinements,
): Refinements {
  if (!selectedRefinements) return { refinements, selectedRefinements };
  return {
    refinements: refinements?.filter(({ id }) => !refinementBlacklist.includes(id)),
    selectedRefinements: Object.fromEntries(
      Object.entries(selectedRefinements).filter(([id]) => !selectedRefinementBlacklist.includes(id)),
    ),
  };
}
