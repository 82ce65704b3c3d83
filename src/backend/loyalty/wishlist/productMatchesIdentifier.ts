import { encodeId } from '@/core/utilities/ids';

type Product = { id: string; handle?: string; slug?: string };

/** Whether a product goes by an id, in either form, or by a handle: the back-end and the shop name that differently. */
export function productMatchesIdentifier(identifier: string) {
  const encoded = encodeId(identifier);
  return (product: Product | null | undefined): boolean =>
    [product?.id, product?.handle ?? product?.slug].some((name) => encodeId(name) === encoded);
}
