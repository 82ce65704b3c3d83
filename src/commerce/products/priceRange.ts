import type { CurrencyValue } from '@framework/storefront-api/prices';
import { SHOPIFY_PRODUCT_TYPE } from '@/core/enums/products';
import { PRODUCT_TAGS } from '@/core/enums/productTags';
import type { CorlaProduct, Variant } from '@/records/shop/CorlaProduct';

type Tagged = { tags?: readonly string[] | null };
type Priced = Pick<Variant, 'available' | 'originalPrice' | 'price'>;

/** Returns whether the shop hides the price of a product. */
const hidesPrice = ({ tags }: Tagged): boolean =>
  Boolean(tags?.some((tag) => tag.includes(PRODUCT_TAGS.hidePrice)));

/** Returns whether a product's price is shown. Products without a visible price can't be bought. */
export const showsPrice = (product: Pick<CorlaProduct, 'productType' | 'tags'>): boolean =>
  product.productType !== SHOPIFY_PRODUCT_TYPE.LOOK && !hidesPrice(product);

const NO_PRICES = { maxPrice: undefined, minPrice: undefined, originalPrice: undefined, price: undefined };

/** Removes the prices of a product and its sizes if the shop hides them. */
export const removeHiddenPrices = <P extends Tagged & { variants?: readonly object[] }>(product: P): P =>
  hidesPrice(product)
    ? {
        ...product,
        ...NO_PRICES,
        variants: product.variants?.map((variant) => ({
          ...variant,
          originalPrice: undefined,
          price: undefined,
        })),
      }
    : product;

/** Returns the price that all variants share, if there is one. */
function getSharedPrice([first, ...others]: readonly Variant['price'][]): Variant['price'] {
  return others.every((price) => first && price?.value.eq(first.value)) ? first : undefined;
}

/** Returns the available variants, or all if none is. Sold-out sizes would distort the price range. */
export function getAvailableVariants<V extends Pick<Variant, 'available'>>(
  variants: readonly V[],
): readonly V[] {
  const forSale = variants.filter(({ available }) => available !== false);
  return forSale.length ? forSale : variants;
}

/** Returns the prices of available variants, the lowest first. */
export const sortPrices = (variants: readonly Priced[]): CurrencyValue[] =>
  getAvailableVariants(variants)
    .flatMap(({ price }) => price ?? [])
    .sort((a, b) => a.value.cmp(b.value));

/** Returns a product with the price of one of its variants, if that is known. */
export const withVariantPrice = <P extends Pick<CorlaProduct, 'price' | 'variants'>>(
  product: P,
  variantId: string,
) => ({
  ...product,
  price: product.variants?.find(({ id }) => id === variantId)?.price ?? product.price,
});

/**
 * Summarizes the prices of available variants. Returns undefined if they are unknown. `price` and `originalPrice` are
 * set only if all these variants share them.
 */
export function summarizePrices(variants: readonly Priced[]) {
  const sorted = sortPrices(variants);
  return sorted.length
    ? {
        minPrice: sorted[0],
        maxPrice: sorted.at(-1),
        price: getSharedPrice(sorted),
        originalPrice: getSharedPrice(
          getAvailableVariants(variants).map(({ originalPrice }) => originalPrice),
        ),
      }
    : undefined;
}
