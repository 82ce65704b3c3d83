import { encodeId } from '@framework/storefront-api/ids';

/** By what a product goes: the back-end and the shop name its handle differently. */
export type ProductNames = { id: string; handle?: string; slug?: string };

/** Whether a product goes by an id, in either form, or by a handle. */
export function productMatchesIdentifier(identifier: string) {
  const encoded = encodeId(identifier);
  return (product: ProductNames | null | undefined): boolean =>
    [product?.id, product?.handle ?? product?.slug].some((name) => encodeId(name) === encoded);
}
