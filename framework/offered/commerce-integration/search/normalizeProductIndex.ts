import type { CommerceProduct } from '@framework/commerce-integration/product/CommerceProduct';
import { normalizeBasicProduct } from '@framework/commerce-integration/product/normalizeBasicProduct';
import type { ProductIndexQuery } from '@framework/commerce-integration/search/CommerceProductIndex';
import { withOptionalFields } from '@framework/offered/storefront-api/withOptionalFields';
import { InvalidProductIndexFragment } from '../failures';
import type { ProductIndexFragment } from '../operations/responses.generated';
import { normalizeListing } from './normalizeListing';

export type CommerceProductIndex = ReturnType<typeof normalizeListing> & { products: CommerceProduct[] };

/** Converts a page of a collection. */
export function normalizeProductIndex(
  collection: ProductIndexFragment | null | undefined,
  query: Omit<ProductIndexQuery, 'id'>,
): CommerceProductIndex {
  if (!collection) throw InvalidProductIndexFragment;
  const products = collection.products.edges.map(({ node }) =>
    normalizeBasicProduct(withOptionalFields(node)),
  );
  return { ...normalizeListing(collection, query), products };
}
