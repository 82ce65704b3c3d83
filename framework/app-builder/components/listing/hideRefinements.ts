import type { ProductIndexProps } from './ProductIndexProps';
import type { ProductIndexRecord } from './ProductIndexRecord';

type Refinements = Pick<ProductIndexRecord, 'refinements' | 'selectedRefinements'>;
type Hidden = Pick<ProductIndexProps, 'refinementBlacklist' | 'selectedRefinementBlacklist'>;

/** Takes refinements out of those of a listing, if it tells what is chosen in them. */
export function hideRefinements(
  { refinements, selectedRefinements }: Refinements,
  { refinementBlacklist = [], selectedRefinementBlacklist = refinementBlacklist }: Hidden,
): Refinements {
  if (!selectedRefinements || selectedRefinementBlacklist.length === 0)
    return { refinements, selectedRefinements };
  return {
    refinements: refinements?.filter(({ id }) => !refinementBlacklist.includes(id)),
    selectedRefinements: Object.fromEntries(
      Object.entries(selectedRefinements).filter(([id]) => !selectedRefinementBlacklist.includes(id)),
    ),
  };
}
