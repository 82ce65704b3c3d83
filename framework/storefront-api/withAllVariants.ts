import type { ProductFragment } from './fragments.generated';

type Variants = Pick<ProductFragment, 'variants'>;

/**
 * Adds the variants that a product's response lacks, because the storefront returns at most 250 at once. Most products
 * have fewer, and need no further request.
 */
export async function withAllVariants<P extends Variants & { id: string }>(
  product: P,
  fetchMore: (from: { id: string; after: string }) => Promise<{ product: Variants | null }>,
): Promise<P> {
  const { edges, pageInfo } = product.variants;
  const after = edges.at(-1)?.cursor;
  if (!pageInfo.hasNextPage || !after) return product;
  const { product: rest } = await fetchMore({ id: product.id, after });
  if (!rest) return product;
  const variants = { ...rest.variants, edges: [...edges, ...rest.variants.edges] };
  return withAllVariants({ ...product, variants }, fetchMore);
}
