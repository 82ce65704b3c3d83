import type { ProductFragment } from '@framework/storefront-api/fragments.generated';
import { PRODUCT_TAGS } from '@/core/enums/productTags';
import type { Variant } from '@/records/shop/CorlaProduct';
import { moneyToCurrencyValue } from './money';

type Ranged = Pick<ProductFragment, 'priceRange'>;
type Tagged = { tags?: readonly string[] | null };
type Priced = Pick<Variant, 'available' | 'originalPrice' | 'price'>;

/** Whether the shop hides the price of a product. */
export const hidesPrice = ({ tags }: Tagged): boolean =>
  Boolean(tags?.some((tag) => tag.includes(PRODUCT_TAGS.hidePrice)));

/** The lowest and the highest price of all variants. */
export const readPriceRange = ({ priceRange }: Ranged) => ({
  minPrice: moneyToCurrencyValue(priceRange.minVariantPrice),
  maxPrice: moneyToCurrencyValue(priceRange.maxVariantPrice),
});

/** The price that all variants have in common, if there is one. */
function getCommon([first, ...others]: readonly Variant['price'][]): Variant['price'] {
  return others.every((price) => first && price?.value.eq(first.value)) ? first : undefined;
}

/** The variants that can be bought, or all if none can. Sold-out sizes would give a wrong price range. */
export function takeForSale<V extends Pick<Variant, 'available'>>(variants: readonly V[]): readonly V[] {
  const forSale = variants.filter(({ available }) => available !== false);
  return forSale.length ? forSale : variants;
}

/** The prices of the variants that can be bought. If they differ, there is a range but no single price. */
export function readPrices(product: Ranged & Tagged, variants: readonly Priced[] = []) {
  if (hidesPrice(product)) return { price: undefined, originalPrice: undefined };
  const forSale = takeForSale(variants);
  const sorted = forSale
    .flatMap(({ price }) => price ?? [])
    .toSorted((one, other) => one.value.cmp(other.value));
  if (!sorted.length) return readPriceRange(product);
  const price = getCommon(sorted);
  return {
    minPrice: sorted[0],
    maxPrice: sorted.at(-1),
    price,
    originalPrice: price && getCommon(forSale.map(({ originalPrice }) => originalPrice)),
  };
}
