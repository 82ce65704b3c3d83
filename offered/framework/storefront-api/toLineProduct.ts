import type {
  ProductFragment,
  VariantFragment,
} from '@offered/framework/commerce-datasource/operations/responses.generated';

/** The product fields that both the bag and product pages load. Those of the bag lack the stock. */
export type ProductNode = Pick<
  ProductFragment,
  'availableForSale' | 'description' | 'handle' | 'id' | 'images' | 'options' | 'title' | 'vendor'
> &
  Partial<Pick<ProductFragment, 'tags' | 'totalInventory'>> & {
    variants: { edges: readonly { node: VariantFragment }[] };
  };

/** The content of a bag's line. */
type LineVariant = VariantFragment & { product: Omit<ProductNode, 'variants'> };

/** Returns the product of a bag's line. Its only variant is the selected one, because the bag contains no others. */
export const toLineProduct = ({ product, ...variant }: LineVariant): ProductNode => ({
  ...product,
  variants: { edges: [{ node: variant }] },
});
