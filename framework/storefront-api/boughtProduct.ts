import type { CartApiLineFragment, CartProductFragment, VariantFragment } from './fragments.generated';

/** The part of a product that its record is made from. */
export type ProductNode = CartProductFragment & { variants: { edges: readonly { node: VariantFragment }[] } };

/** The product of a cart's line. The variant that was selected is the only one that the cart knows. */
export const boughtProduct = ({ product, ...variant }: CartApiLineFragment['merchandise']): ProductNode => ({
  ...product,
  variants: { edges: [{ node: variant }] },
});
