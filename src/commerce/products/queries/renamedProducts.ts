import type { ProductIndexQuery } from '@framework/commerce-integration';
import { isRefusal } from '@framework/storefront-api/GraphQLClientError';
import { readResourceId, toGlobalId } from '@framework/storefront-api/ids';
import { ProductMissingError } from '@/commerce/products/ProductMissingError';
import { redirectsQuery } from '@/commerce/products/shop.documents';
import { fetchProduct, fetchProductIndex, request } from '@/commerce/storefront/shop';
import { logError } from '@/core/logging/console';
import type { PageProduct } from '@/records/shop/CorlaProduct';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { findCachedProduct } from './cachedProducts';

/** Finds products and collections whose handle was changed, since lists and links still have the former one. */

/** The handle to which the shop's web site leads from a former one. */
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
    // A shop may keep its redirects to itself.
    logError(error);
    return undefined;
  }
}

/** The id of a product in a cached list. Ids count in one shop only, so they are tried after the handle. */
const findListedId = async (handle: string): Promise<string | undefined> => findCachedProduct(handle)?.id;

const findByNumber = (name: string): string => toGlobalId('Product', name);

/** Reads a product by its id, its number or its handle. If there is none, it may have another handle by now. */
export async function readProduct(name: string, tried: readonly string[] = []): Promise<PageProduct> {
  try {
    return await fetchProduct(name);
  } catch (error) {
    if (!(error instanceof ProductMissingError)) throw error;
    for (const find of [findByNumber, findListedId, findNewHandle]) {
      const other = await find(name);
      if (!other || other === name || tried.includes(other)) continue;
      const found = await readProduct(other, [...tried, name]).catch((failure) => {
        if (!(failure instanceof ProductMissingError)) throw failure;
      });
      if (found) return { ...found, formerSlug: name };
    }
    throw error;
  }
}

/** Reads a page of a collection by its id or handle. If there is none, it may have another handle by now. */
export async function readCollection(
  query: ProductIndexQuery,
  tried: readonly string[] = [],
): Promise<CorlaProductIndex> {
  const page: CorlaProductIndex = await fetchProductIndex(query);
  const id = page.fullCategoryId ? undefined : await findNewHandle(query.id, 'collections');
  return id && !tried.includes(id) ? readCollection({ ...query, id }, [...tried, query.id]) : page;
}
