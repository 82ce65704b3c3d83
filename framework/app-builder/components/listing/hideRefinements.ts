import type { ProductIndexProps } from './ProductIndexProps';
import type { ProductIndexRecord } from './ProductIndexRecord';

type Refinements = Pick<ProductIndexRecord, 'refinements' | 'selectedRefinements'>;
type Hidden = Pick<ProductIndexProps, 'refinementBlacklist' | 'selectedRefinementBlacklist'>;

/** Removes refinements that shoppers should not see. A listing without selected values keeps all refinements. */
export function hideRefinements(
  { refinements, selectedRefinements }: Refinements,
  { refinementBlacklist = [], selectedRefinementBlacklist = refinementBlacklist }: Hidden,
): Refinements {
  if (!selectedRefinements) return { refinements, selectedRefinements };
  return {
    refinements: refinements?.filter(({ id }) => !refinementBlacklist.includes(id)),
    selectedRefinements: Object.fromEntries(
      Object.entries(selectedRefinements).filter(([id]) => !selectedRefinementBlacklist.includes(id)),
    ),
  };
}
