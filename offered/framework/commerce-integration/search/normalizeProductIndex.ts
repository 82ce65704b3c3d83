import type { CommerceProduct } from '@framework/shop-records/CommerceProduct';
import type { ProductIndexQuery } from '@framework/shop-records/CommerceProductIndex';
import { withOptionalFields } from '@offered/framework/storefront-api/withOptionalFields';
import { InvalidProductIndexFragment } from '../failures';
import type { ProductIndexFragment } from '../operations/responses.generated';
import { normalizeBasicProduct } from '../product/normalizeBasicProduct';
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
