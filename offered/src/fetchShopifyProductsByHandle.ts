import { keepPreviousData } from '@tanstack/react-query';
import { cacheProduct, getProductsKey } from '@/commerce/products/queries/cachedProducts';
import { createChangeDetector } from '@/core/changes/createChangeDetector';
import { duringSession } from '@/core/session/session';
import type { FullProduct } from '@/records/shop/CorlaProduct';
import { defineQuery, type RefetchMode } from '@/state/query/defineQuery';
import { fetchProductsByHandle } from './fetchProductsByHandle';
import { loadProducts } from './loadProducts';

const getHandle = ({ id, slug }: FullProduct) => slug || id;

async function fetchMissing(handles: string[]): Promise<FullProduct[]> {
  const hasChanged = createChangeDetector();
  const products = await duringSession(fetchProductsByHandle(handles));
  for (const product of products) cacheProduct(product, hasChanged);
  return products;
}

/** Products with all details by handle, in the given order, without missing ones. */
export const productsByHandleQuery = defineQuery((handles: readonly string[]) => ({
  key: getProductsKey(handles),
  fetch: () => loadProducts(handles, getHandle, fetchMissing),
  access: 'everybody',
  // Keeps products visible while the list changes.
  placeholderData: keepPreviousData,
}));

type Options = { handles: readonly string[]; refetch?: RefetchMode };

export const fetchShopifyProductsByHandle = ({ handles, refetch }: Options) =>
  productsByHandleQuery(handles).fetch({ refetch });
