import type { ProductFragment } from '@framework/storefront-api/fragments.generated';
import { moneyToCurrencyValue } from './money';

/** What a tile shows where the variants' prices differ, and the product has no one price. */
export const readPriceRange = ({ priceRange }: Pick<ProductFragment, 'priceRange'>) => ({
  minPrice: moneyToCurrencyValue(priceRange.minVariantPrice),
  maxPrice: moneyToCurrencyValue(priceRange.maxVariantPrice),
});
