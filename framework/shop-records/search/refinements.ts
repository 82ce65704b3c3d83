import type { ProductIndexFragment } from '@framework/storefront-api/fragments.generated';
import type { ProductFilter } from '@framework/storefront-api/schema.generated';
import type { Refinement, SelectedRefinements } from './CommerceProductIndex';

type Filter = ProductIndexFragment['products']['filters'][number];

const isFilter = (value: unknown): value is ProductFilter => typeof value === 'object' && value !== null;

function parseFilter(text: string): ProductFilter {
  const filter: unknown = JSON.parse(text);
  if (!isFilter(filter)) throw new Error(`Invalid product filter: ${text}`);
  return filter;
}

/** Converts the selected values to storefront filters: one list for all refinements. */
export function denormalizeFilters(refinements: SelectedRefinements = {}) {
  const selected = Object.values(refinements);
  return selected.length > 0 ? { filters: selected.flat().map(parseFilter) } : {};
}

export const normalizeFilter = (
  { id, label, values }: Filter,
  selected: SelectedRefinements = {},
): Refinement => ({
  id,
  label,
  values: values.map((value) => ({
    label: value.label,
    value: value.input ?? value.id,
    isSelected: selected[id]?.includes(value.input) ?? false,
    count: value.count,
    refinementGroupId: id,
  })),
});
