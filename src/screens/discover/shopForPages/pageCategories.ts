import {
  type CommerceCategory,
  normalizeCategory,
  STATIC_CATEGORY_ID,
} from '@framework/shop-records/CommerceProduct';
import { DEFAULT_LIMIT } from '@framework/storefront-api/pagination';
import * as documents from '@/commerce/storefront/products.documents';
import { byIdOrHandle, getProductVariables } from '@/commerce/storefront/shop';
import { requestShop } from '@/commerce/storefront/storeClients';

/* The shop's collections for published pages, without their products. */

/** The maximum number of collections per request. */
const MAX_COLLECTIONS = 250;

export async function fetchCollection(idOrHandle: string): Promise<CommerceCategory> {
  const variables = { ...byIdOrHandle(idOrHandle), ...(await getProductVariables()) };
  const { collection } = await requestShop(documents.categoryQuery, variables);
  if (!collection) throw new Error('No category was returned');
  return normalizeCategory(collection);
}

/** Loads the first collections of the shop, or all of them. */
export async function fetchCollections(limit?: number, after?: string): Promise<CommerceCategory[]> {
  const variables = { after, first: limit ?? MAX_COLLECTIONS, ...(await getProductVariables()) };
  const { edges, pageInfo } = (await requestShop(documents.allCategoriesQuery, variables)).collections;
  const collections = edges.map(({ node }) => normalizeCategory(node));
  if (limit || !pageInfo.hasNextPage) return collections;
  return [...collections, ...(await fetchCollections(limit, edges.at(-1)?.cursor))];
}

/** Loads a collection, or the shop's first ones under the id of their root. */
export const fetchCategory = async ({ id, query }: { id: string; query?: { limit?: number } }) =>
  id === STATIC_CATEGORY_ID.root
    ? { id, title: '', categories: await fetchCollections(query?.limit ?? DEFAULT_LIMIT) }
    : fetchCollection(id);
