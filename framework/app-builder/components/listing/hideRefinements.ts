import type { ProductIndexProps } from './ProductIndexProps';
import type { ProductIndexRecord } from './ProductIndexRecord';

type Hidden = Pick<ProductIndexProps, 'refinementBlacklist' | 'selectedRefinementBlacklist'>;

/** Takes refinements out of a listing in which something is chosen. */
export function hideRefinements(
  record: ProductIndexRecord,
  { refinementBlacklist = [], selectedRefinementBlacklist = refinementBlacklist }: Hidden,
): ProductIndexRecord {
  const { refinements, selectedRefinements } = record;
  if (!selectedRefinements || selectedRefinementBlacklist.length === 0) return record;
  return {
    ...record,
    refinements: refinements?.filter(({ id }) => !refinementBlacklist.includes(id)),
    selectedRefinements: Object.fromEntries(
      Object.entries(selectedRefinements).filter(([id]) => !selectedRefinementBlacklist.includes(id)),
    ),
  };
}
