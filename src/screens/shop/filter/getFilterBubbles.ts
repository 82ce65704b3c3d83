import type { SelectedRefinements } from '@framework/commerce-integration';
import { g } from '@/core/guards/g';
import { parseJSON, validate } from '@/core/guards/validate';
import { i18n, keys } from '@/i18n/i18n';

/** One chosen value, which can be taken back by itself. */
export type FilterBubble = { filterKey: string; label: string; refinement: string };

export const AVAILABILITY_FILTER = 'filter.v.availability';

const isRange = g.object({ min: g.number(), max: g.number() });
const hasValue = g.object({ value: g.string() });

/** A collection's values are storefront filters in JSON, those of a search plain words. */
function getLabel(refinement: string, formatAmount: (amount: number) => string): string | undefined {
  const filter = parseJSON(refinement, g.object(), { ignoreError: true });
  if (!filter) return refinement;
  const [value] = Object.values(filter);
  if (typeof value === 'string') return value;
  if (typeof value === 'boolean') return i18n.string(value ? keys.pdp.inStock : keys.pdp.outOfStock);
  if (!isRange(value)) return validate(value, hasValue)?.value;
  return i18n.string(keys.pdp.priceRange, { min: formatAmount(value.min), max: formatAmount(value.max) });
}

/** Whether something is in stock has a switch of its own. */
const isShown = ([filterKey, [first]]: [string, string[]]) =>
  filterKey !== 'collections' && filterKey !== AVAILABILITY_FILTER && first !== 'In Stock';

export const getFilterBubbles = (
  selections: SelectedRefinements,
  formatAmount: (amount: number) => string,
): FilterBubble[] =>
  Object.entries(selections)
    .filter(isShown)
    .flatMap(([filterKey, refinements]) =>
      refinements.flatMap((refinement) => {
        const label = getLabel(refinement, formatAmount);
        return label ? [{ filterKey, label, refinement }] : [];
      }),
    );
