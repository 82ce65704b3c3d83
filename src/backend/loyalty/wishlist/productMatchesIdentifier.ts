import { encodeId } from '@framework/storefront-api/ids';

/** The ids and handles of a product. The back-end calls the handle `handle`, the shop `slug`. */
export type ProductIdentifiers = { id: string; handle?: string; slug?: string };

/** Creates a predicate for products with this id, encoded or not, or with this handle. */
export function productMatchesIdentifier(identifier: string) {
  const encoded = encodeId(identifier);
  return (product: ProductIdentifiers | null | undefined): boolean =>
    [product?.id, product?.handle ?? product?.slug].some((value) => encodeId(value) === encoded);
}
