import type { CartApiLineFragment, CartProductFragment, VariantFragment } from './fragments.generated';

/** The product fields that both carts and product pages load. */
export type ProductNode = CartProductFragment & { variants: { edges: readonly { node: VariantFragment }[] } };

/** Returns the product of a cart line. Its only variant is the selected one, because the cart contains no others. */
export const toLineProduct = ({ product, ...variant }: CartApiLineFragment['merchandise']): ProductNode => ({
  ...product,
  variants: { edges: [{ node: variant }] },
});
