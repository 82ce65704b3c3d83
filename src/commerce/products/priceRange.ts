import type { ProductFragment } from '@framework/storefront-api/fragments.generated';
import type { CurrencyValue } from '@framework/storefront-api/prices';
import { PRODUCT_TAGS } from '@/core/enums/productTags';
import type { CorlaProduct, Variant } from '@/records/shop/CorlaProduct';
import { moneyToCurrencyValue } from './money';

type Ranged = Pick<ProductFragment, 'priceRange'>;
type Tagged = { tags?: readonly string[] | null };
type Priced = Pick<Variant, 'available' | 'originalPrice' | 'price'>;

/** Whether the shop hides the price of a product. */
export const hidesPrice = ({ tags }: Tagged): boolean =>
  Boolean(tags?.some((tag) => tag.includes(PRODUCT_TAGS.hidePrice)));

const HIDDEN = { maxPrice: undefined, minPrice: undefined, originalPrice: undefined, price: undefined };

/** Leaves out what a product costs, in any size, if shoppers are not to know. */
export const hidePrices = <P extends Tagged & { variants?: readonly object[] }>(product: P): P =>
  hidesPrice(product)
    ? {
        ...product,
        ...HIDDEN,
        variants: product.variants?.map((variant) => ({
          ...variant,
          originalPrice: undefined,
          price: undefined,
        })),
      }
    : product;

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

/** The prices of what can be bought, the lowest first. */
export const sortPrices = (variants: readonly Priced[]): CurrencyValue[] =>
  takeForSale(variants)
    .flatMap(({ price }) => price ?? [])
    .sort((one, other) => one.value.cmp(other.value));

/** A product with the price of one of its variants, where that is known. */
export const priceAs = <P extends Pick<CorlaProduct, 'price' | 'variants'>>(
  product: P,
  variantId: string,
) => ({
  ...product,
  price: product.variants?.find(({ id }) => id === variantId)?.price ?? product.price,
});

/**
 * Prices of what can be bought; nothing if they are unknown. Where sizes cost different amounts, there is a range and no
 * one price. All of them may be reduced from the same one.
 */
export function sumUpPrices(variants: readonly Priced[]) {
  const sorted = sortPrices(variants);
  return sorted.length
    ? {
        minPrice: sorted[0],
        maxPrice: sorted.at(-1),
        price: getCommon(sorted),
        originalPrice: getCommon(takeForSale(variants).map(({ originalPrice }) => originalPrice)),
      }
    : undefined;
}

/** The same, or else the range that the shop gives for all sizes. */
export const readPrices = (product: Ranged, variants: readonly Priced[] = []) =>
  sumUpPrices(variants) ?? readPriceRange(product);
