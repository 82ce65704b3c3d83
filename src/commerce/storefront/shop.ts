import { denormalizeFilters, type ProductIndexQuery } from '@framework/shop-records/CommerceProductIndex';
import { ProductCollectionSortKeys } from '@framework/storefront-api/enumerations';
import { fetchNodes } from '@framework/storefront-api/fetchNodes';
import { isRefusal } from '@framework/storefront-api/GraphQLClientError';
import { decodeId, readResourceId, toGlobalId } from '@framework/storefront-api/ids';
import { pagination } from '@framework/storefront-api/pagination';
import { parseSort } from '@framework/storefront-api/sorting';
import { toCollectionPage } from '@/commerce/products/collectionPage';
import { toFullProduct, toListProduct } from '@/commerce/products/productRecords';
import { filterVisibleProducts } from '@/commerce/products/visibility';
import { logError } from '@/core/logging/console';
import type { FullProduct, ListProduct } from '@/records/shop/CorlaProduct';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { metafieldsIdentifiers } from './metafields';
import * as documents from './products.documents';
import { getRequestContext } from './requestContext';
import { redirectsQuery } from './shop.documents';
import { requestShop } from './storeClients';

/*
 * Loads products and collections from the region's shop, as the app's records. The keyword search
 * (`src/commerce/search/search.ts`) only returns ids, and loads its products here.
 */

/** The variables that all these requests share. */
export const getProductVariables = async () => ({ ...(await getRequestContext()), metafieldsIdentifiers });

/** The shop finds products and collections by their global id or their handle. */
export function byIdOrHandle(text: string): { id: string } | { handle: string } {
  const id = readResourceId(text);
  return id ? { id } : { handle: text };
}

/** Returns the handle to which the shop's web site redirects from a previous one. */
async function findNewHandle(
  handle: string,
  folder: 'collections' | 'products',
): Promise<string | undefined> {
  if (readResourceId(handle)) return undefined;
  const path = `/${folder}/${handle}`;
  try {
    const { urlRedirects } = await requestShop(redirectsQuery, { query: `path:${path}` });
    const target = urlRedirects.nodes.find((redirect) => redirect.path === path)?.target;
    return target?.split(`/${folder}/`)[1]?.split(/[/?#]/)[0];
  } catch (error) {
    if (!isRefusal(error)) throw error;
    // The shop may deny access to its redirects.
    logError(error);
    return undefined;
  }
}

async function findProduct(idOrHandle: string): Promise<FullProduct | undefined> {
  const shared = await getProductVariables();
  const { product } = await requestShop(documents.productQuery, { ...byIdOrHandle(idOrHandle), ...shared });
  if (!product) return undefined;
  let { variants } = product;
  // A response has at most 250 of them. Most products have fewer.
  while (variants.pageInfo.hasNextPage) {
    const start = { id: product.id, after: variants.edges.at(-1)?.cursor };
    const { product: next } = await requestShop(documents.productVariantsQuery, { ...start, ...shared });
    if (!next) break;
    variants = { ...next.variants, edges: [...variants.edges, ...next.variants.edges] };
  }
  return toFullProduct({ ...product, variants });
}

/** Thrown for a product that the shop doesn't have. A retry would not help. */
export class ProductNotFoundError extends Error {
  constructor() {
    super('Error fetching product');
  }
}

/** Loads a product with all its details and sizes, by its id, numeric id or handle, which may be a previous one. */
export async function fetchProduct(idOrHandle: string): Promise<FullProduct> {
  const product = await findProduct(idOrHandle);
  if (product) return product;
  const id = toGlobalId('Product', idOrHandle);
  const newIdOrHandle = id === idOrHandle ? await findNewHandle(idOrHandle, 'products') : id;
  const renamed = newIdOrHandle && (await findProduct(newIdOrHandle));
  if (!renamed) throw new ProductNotFoundError();
  return { ...renamed, formerSlug: idOrHandle };
}

/** Loads products for a list by id, without those that are missing, or hidden from this customer. */
export async function fetchProducts(ids: readonly string[]): Promise<ListProduct[]> {
  const shared = await getProductVariables();
  const nodes = await fetchNodes(ids.map(decodeId), (batch) =>
    requestShop(documents.productsByIdsQuery, { ids: batch, ...shared }),
  );
  return filterVisibleProducts(
    nodes.flatMap((node) => (node?.__typename === 'Product' ? toListProduct(node) : [])),
  );
}

async function findCollectionPage(query: ProductIndexQuery): Promise<CorlaProductIndex | undefined> {
  const { collection } = await requestShop(documents.productIndexQuery, {
    ...byIdOrHandle(query.id),
    ...pagination(query.pageData ?? {}),
    ...parseSort(query.sortBy, ProductCollectionSortKeys),
    ...denormalizeFilters(query.refinements),
    ...(await getProductVariables()),
  });
  return collection ? toCollectionPage(collection, query) : undefined;
}

/** Loads a page of a collection, by its id or handle, which may be a previous one. A missing collection is empty. */
export async function fetchProductIndex(query: ProductIndexQuery): Promise<CorlaProductIndex> {
  const page = await findCollectionPage(query);
  const id = page ? undefined : await findNewHandle(query.id, 'collections');
  const renamed = id ? await findCollectionPage({ ...query, id }) : undefined;
  return page ?? renamed ?? { id: query.id, metafields: {}, products: [] };
}
