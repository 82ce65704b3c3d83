import type { ProductIndexQuery } from '@framework/shop-records/search/CommerceProductIndex';
import { isRefusal } from '@framework/storefront-api/GraphQLClientError';
import { readResourceId, toGlobalId } from '@framework/storefront-api/ids';
import { ProductNotFoundError } from '@/commerce/products/ProductNotFoundError';
import { fetchProduct, fetchProductIndex, request } from '@/commerce/storefront/shop';
import { redirectsQuery } from '@/commerce/storefront/shop.documents';
import { logError } from '@/core/logging/console';
import type { FullProduct } from '@/records/shop/CorlaProduct';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';

/* Loads products and collections, even if lists and links still have a previous handle. */

/** Returns the handle to which the shop's web site redirects from a previous one. */
export async function findNewHandle(
  handle: string,
  folder: 'collections' | 'products' = 'products',
): Promise<string | undefined> {
  if (readResourceId(handle)) return undefined;
  const path = `/${folder}/${handle}`;
  try {
    const { urlRedirects } = await request(redirectsQuery, { query: `path:${path}` });
    const target = urlRedirects.nodes.find((redirect) => redirect.path === path)?.target;
    return target?.split(`/${folder}/`)[1]?.split(/[/?#]/)[0];
  } catch (error) {
    if (!isRefusal(error)) throw error;
    // The shop may deny access to its redirects.
    logError(error);
    return undefined;
  }
}

/** Loads a product by its id, numeric id or handle. If it isn't found, looks for a new handle. */
export async function loadProduct(idOrHandle: string): Promise<FullProduct> {
  try {
    return await fetchProduct(idOrHandle);
  } catch (error) {
    if (!(error instanceof ProductNotFoundError)) throw error;
    const id = toGlobalId('Product', idOrHandle);
    const newIdOrHandle = id === idOrHandle ? await findNewHandle(idOrHandle) : id;
    if (!newIdOrHandle) throw error;
    return { ...(await fetchProduct(newIdOrHandle)), formerSlug: idOrHandle };
  }
}

/** Loads a page of a collection by its id or handle. If it isn't found, looks for a new handle. */
export async function loadCollectionPage(query: ProductIndexQuery): Promise<CorlaProductIndex> {
  const page: CorlaProductIndex = await fetchProductIndex(query);
  const id = page.fullCategoryId ? undefined : await findNewHandle(query.id, 'collections');
  return id ? fetchProductIndex({ ...query, id }) : page;
}
