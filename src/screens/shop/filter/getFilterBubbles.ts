import { isObject } from '@framework/guards/isObject';
import type { SelectedRefinements } from '@framework/shop-records/CommerceProductIndex';
import { IN_STOCK } from '@/commerce/search/searchParameters';
import { g } from '@/core/guards/g';
import { parseJSON, validate } from '@/core/guards/validate';
import { i18n, keys } from '@/i18n/i18n';
import { AVAILABILITY_FILTER } from '@/records/shop/CorlaProductIndex';
import { translateStockStatus } from './translateStockStatus';

/** A selected filter value, which can be removed separately. */
export type FilterBubble = { filterKey: string; label: string; refinement: string };

type FormatAmount = (amount: number) => string;

const isRange = g.object({ min: g.number().optional(), max: g.number().optional() });
const hasValue = g.object({ value: g.string() });

/** Returns the label of a price filter: "From $25", "To $500", or both bounds. */
function getRangeLabel(range: unknown, formatAmount: FormatAmount): string | undefined {
  const { max, min } = validate(range, isRange) ?? {};
  const { from, to } = keys.filterModal;
  if (min === undefined) return max === undefined ? undefined : `${i18n.string(to)} ${formatAmount(max)}`;
  if (max === undefined) return `${i18n.string(from)} ${formatAmount(min)}`;
  return i18n.string(keys.pdp.priceRange, { min: formatAmount(min), max: formatAmount(max) });
}

/** Returns the label of a value. Values are storefront filters in JSON for collections, and plain text for searches. */
function getLabel(refinement: string, formatAmount: FormatAmount): string | undefined {
  const filter = parseJSON(refinement, isObject, { ignoreError: true });
  if (!filter) return translateStockStatus(refinement);
  const [value] = Object.values(filter);
  if (typeof value === 'string') return value;
  if (typeof value === 'boolean') return i18n.string(value ? keys.pdp.inStock : keys.pdp.outOfStock);
  return validate(value, hasValue)?.value ?? getRangeLabel(value, formatAmount);
}

/** Excludes collections, which shoppers can't filter by, and stock, which has its own switch. */
const isShown = ([filterKey, [first]]: [string, string[]]) =>
  filterKey !== 'collections' && filterKey !== AVAILABILITY_FILTER && first !== IN_STOCK;

export const getFilterBubbles = (
  selections: SelectedRefinements,
  formatAmount: FormatAmount,
): FilterBubble[] =>
  Object.entries(selections)
    .filter(isShown)
    .flatMap(([filterKey, refinements]) =>
      refinements.flatMap((refinement) => {
        const label = getLabel(refinement, formatAmount);
        return label ? [{ filterKey, label, refinement }] : [];
      }),
    );
