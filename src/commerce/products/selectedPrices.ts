import type { SelectedRefinements } from '@framework/shop-records/CommerceProductIndex';
import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import type { ListProduct } from '@/records/shop/CorlaProduct';
import { getAvailableVariants } from './priceRange';

const bound = g.number().optional();
const isPriceFilter = g.object({ price: g.object({ max: bound, min: bound }) });

/** Returns the bounds of a price filter, or undefined for other filters. */
export const parsePriceFilter = (filter: string | undefined) =>
  parseJSON(filter, isPriceFilter, { ignoreError: true })?.price;

/**
 * Returns whether an available size has a selected price. The shop's own filter checks the cheapest size, even if that
 * is sold out. That result is kept for products without known prices.
 */
export function hasSelectedPrice(
  { variants = [] }: Pick<ListProduct, 'variants'>,
  refinements: SelectedRefinements = {},
): boolean {
  const ranges = Object.values(refinements)
    .flat()
    .flatMap((filter) => parsePriceFilter(filter) ?? []);
  if (!ranges.length || !variants.length) return true;
  return getAvailableVariants(variants).some(({ price }) => {
    const amount = price?.value.toNumber();
    return (
      amount === undefined || ranges.some(({ max = amount, min = amount }) => min <= amount && amount <= max)
    );
  });
}
