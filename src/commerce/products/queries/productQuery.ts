import { decodeId } from '@framework/storefront-api/ids';
import { useState } from 'react';
import { filterVisibleProducts } from '@/commerce/products/visibility';
import { fetchProduct, fetchProducts, ProductNotFoundError } from '@/commerce/storefront/shop';
import { createChangeDetector } from '@/core/changes/createChangeDetector';
import { hedgeRequest } from '@/core/changes/hedgeRequest';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { PRODUCT_TYPE } from '@/core/enums/products';
import { duringSession } from '@/core/session/session';
import type { CorlaProduct, FullProduct } from '@/records/shop/CorlaProduct';
import { defineQuery, useDefinedQuery } from '@/state/query/defineQuery';
import { removeQueries } from '@/state/query/removeQueries';
import { extendState } from '@/state/query/screenQuery';
import { updateColorAvailability } from './availability';
import {
  cacheProduct,
  findCachedProduct,
  getProductFingerprint,
  getProductKey,
  getProductsKey,
  markSoldOut,
} from './cachedProducts';
import { retryOptions } from './retryOptions';

/** Loads a product by its id or handle. If the shop has withdrawn it, lists show it as sold out. */
async function fetchOrMarkSoldOut(idOrHandle: string): Promise<FullProduct> {
  try {
    return await fetchProduct(idOrHandle);
  } catch (error) {
    if (error instanceof ProductNotFoundError) {
      const { id, slug } = findCachedProduct(idOrHandle) ?? { id: idOrHandle, slug: idOrHandle };
      markSoldOut(id);
      updateColorAvailability({ available: false, id, slug });
    }
    throw error;
  }
}

/** A product with all details, by its id, encoded or not, or by its handle. */
export const productQuery = defineQuery((productId: string) => {
  const id = decodeId(productId);
  return {
    key: getProductKey(id),
    async fetch() {
      // `duringSession` drops the response if the customer has changed, since prices may differ.
      const hasChanged = createChangeDetector();
      const product = await duringSession(hedgeRequest(() => fetchOrMarkSoldOut(id)));
      cacheProduct(product, hasChanged);
      return product;
    },
    access: 'everybody',
    // A page opens with the cached product, and refetches it in the background.
    staleTime: ONE_MINUTE_IN_MS,
    ...retryOptions,
    retry: (failures, error) => failures < retryOptions.retry && !(error instanceof ProductNotFoundError),
  };
});

/** Products by id, in the given order, without those that are missing, or hidden from this customer. */
export const productsQuery = defineQuery((productIds: readonly string[]) => {
  const ids = productIds.filter((id) => typeof id === 'string').map(decodeId);
  return {
    key: getProductsKey(ids),
    fetch: async () => {
      const cached = ids.flatMap((id) => productQuery(id).read() ?? []);
      const missingIds = ids.filter((id) => !cached.some((product) => product.id === id));
      const products = [...cached, ...(await fetchProducts(missingIds))];
      // The cache also has hidden products, since a page loads its product before checking the customer's access.
      return filterVisibleProducts(ids.flatMap((id) => products.find((product) => product.id === id) ?? []));
    },
    access: 'everybody',
  };
});

/** Returns the part of a product page's path that identifies the product. */
export const getHandleOrId = ({ id, slug }: Pick<CorlaProduct, 'id' | 'slug'>): string => slug || id;

/** Refetches a product that the shop has just refused to sell. */
export const refetchProduct = (product: CorlaProduct) =>
  productQuery(getHandleOrId(product)).fetch({ refetch: 'force' });

/** Ignores the sizes, which the page refetches. Without the cached ones, it would have no "Add to Bag" until then. */
const getFingerprintWithoutSizes = (product: CorlaProduct): string =>
  getProductFingerprint({ ...product, variants: undefined });

/** Removes a cached page that differs from its tile: it then opens with the tile's data. */
export function removeOutdatedProduct(tile: CorlaProduct): void {
  const { queryKey, read } = productQuery(getHandleOrId(tile));
  const page = tile.type === PRODUCT_TYPE.REDUCED && read();
  if (page && getFingerprintWithoutSizes(page) !== getFingerprintWithoutSizes(tile))
    void removeQueries(queryKey);
}

type Options = {
  enabled?: boolean;
  productId: string | undefined;
};

export function useShopifyProductQuery({ enabled = true, productId = '' }: Options) {
  const query = useDefinedQuery(productQuery(productId), {
    enabled: enabled && productId !== '',
  });
  const { failureReason, isError } = query;
  const [lastReason, setLastReason] = useState(failureReason);
  if (failureReason && failureReason !== lastReason) setLastReason(failureReason);
  // A refetch clears the query's last failure, so the reason is stored until there is a response.
  return extendState(query, { failureReason: failureReason ?? (isError ? lastReason : null) });
}
