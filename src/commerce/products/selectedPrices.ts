import type { SelectedRefinements } from '@framework/commerce-integration';
import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import type { ListProduct } from '@/records/shop/CorlaProduct';
import { takeForSale } from './priceRange';

const bound = g.number().optional();
const isPriceFilter = g.object({ price: g.object({ max: bound, min: bound }) });

/** The bounds of a price filter; nothing for other filters. */
export const readPriceFilter = (filter: string | undefined) =>
  parseJSON(filter, isPriceFilter, { ignoreError: true })?.price;

/**
 * Whether a product has a selected price in a size that can be bought. The shop itself looks at the cheapest size, even
 * if that is sold out. Where the app doesn't know a price, the shop's word counts.
 */
export function hasSelectedPrice(
  { variants = [] }: Pick<ListProduct, 'variants'>,
  refinements: SelectedRefinements = {},
): boolean {
  const ranges = Object.values(refinements)
    .flat()
    .flatMap((filter) => readPriceFilter(filter) ?? []);
  if (!ranges.length || !variants.length) return true;
  return takeForSale(variants).some(({ price }) => {
    const amount = price?.value.toNumber();
    return (
      amount === undefined || ranges.some(({ max = amount, min = amount }) => min <= amount && amount <= max)
    );
  });
}
