type VariantPage<Variant> = {
  variants: {
    pageInfo: { hasNextPage: boolean; hasPreviousPage: boolean };
    edges: { cursor: string; node: Variant }[];
  };
};

/**
 * Adds the variants that a product's response lacks, because the storefront returns at most 250 at once. Most products
 * have fewer.
 */
export async function withAllVariants<Variant, P extends VariantPage<Variant> & { id: string }>(
  product: P,
  fetchMore: (from: { id: string; after: string }) => Promise<{ product: VariantPage<Variant> | null }>,
): Promise<P> {
  const { edges, pageInfo } = product.variants;
  const after = edges.at(-1)?.cursor;
  if (!pageInfo.hasNextPage || !after) return product;
  const { product: nextPage } = await fetchMore({ id: product.id, after });
  if (!nextPage) return product;
  const variants = { ...nextPage.variants, edges: [...edges, ...nextPage.variants.edges] };
  return withAllVariants({ ...product, variants }, fetchMore);
}
