import { encodeId } from '@framework/storefront-api/ids';
import { requestVosk } from '@/backend/client/requestVosk';
import { PROPAGATION_DELAY_MS, sendVoskMutation } from '@/backend/sendVoskMutation';
import { fetchProducts } from '@/commerce/storefront/shop';
import type { PageInfo } from '@/records/loyalty/records.generated';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { definePagedQuery } from '@/state/query/definePagedQuery';
import { defineQuery } from '@/state/query/defineQuery';
import { getNextCursor } from '@/state/query/getNextCursor';
import { delayedInvalidateQueries } from '@/state/query/invalidateQueries';
import type { QueryResponse } from '@/state/query/queryResponse';
import { queryVoskList } from '../queryVosk';
import { type ProductIdentifiers, productMatchesIdentifier } from './productMatchesIdentifier';
import * as documents from './wishlist.documents';

/* The member's wishlist at the loyalty back-end. */

const LIST_KEY = ['vosk', 'wishlist'];

type Page = { pageInfo: PageInfo; edges: { node: CorlaProduct }[] };

/** Reads one page of the list, or those of the given products that are on it. */
const read = (first: number, after?: string, productIds?: readonly string[]) =>
  queryVoskList(
    documents.wishlistQuery,
    { first, after, productIds: productIds?.map((id) => encodeId(id)) },
    ({ currentCustomer }) => currentCustomer?.wishlist,
  );

/** Loads a page of the list as the shop's own records. Products that aren't sold here are omitted. */
async function fetchPage(pageSize: number, cursor: string | undefined): Promise<QueryResponse<Page>> {
  const response = await read(pageSize, cursor);
  const { edges, pageInfo } = response.data;
  const products = await fetchProducts(edges.flatMap(({ node }) => node?.id ?? []));
  return { ...response, data: { pageInfo, edges: products.map((node) => ({ node })) } };
}

export const voskWishlistQuery = definePagedQuery((pageSize: number = 10) => ({
  key: LIST_KEY,
  fetch: (cursor?: string) => fetchPage(pageSize, cursor),
  getNext: getNextCursor,
  pageSize,
}));

const IDENTIFIERS_PAGE_SIZE = 100;

async function fetchIdentifiers(cursor?: string): Promise<ProductIdentifiers[]> {
  const { data } = await read(IDENTIFIERS_PAGE_SIZE, cursor);
  const identifiers = data.edges.flatMap(({ node }) =>
    node ? [{ id: node.id, handle: node.handle ?? undefined }] : [],
  );
  const next = getNextCursor(data);
  return [...identifiers, ...(next ? await fetchIdentifiers(next) : [])];
}

/** The ids and handles of all products on the list, which is all that the hearts on a screen need. */
export const voskWishlistIdsQuery = defineQuery(() => ({
  key: [...LIST_KEY, 'ids'],
  fetch: () => fetchIdentifiers(),
}));

/** Refetches the list after a change, which the back-end shows late. */
export const refetchVoskWishlist = (): Promise<void> =>
  delayedInvalidateQueries(PROPAGATION_DELAY_MS, LIST_KEY);

/** Shows a change that the back-end has made, at once and in every heart. */
export function showInVoskWishlist(id: string, isListed: boolean): void {
  const isSameProduct = productMatchesIdentifier(id);
  const identifiersQuery = voskWishlistIdsQuery();
  const otherProducts = identifiersQuery.read()?.filter((product) => !isSameProduct(product));
  if (otherProducts) identifiersQuery.write(isListed ? [...otherProducts, { id }] : otherProducts);

  const list = voskWishlistQuery();
  const cachedList = list.read();
  if (!cachedList || isListed) return;
  const pages = cachedList.pages.map(
    (page) => page && { ...page, edges: page.edges.filter(({ node }) => !isSameProduct(node)) },
  );
  list.write({ ...cachedList, pages });
}

/** Adds or removes a product, and returns whether it is on the list in the end: a newer press may have changed that. */
export const setInVoskWishlist = (id: string, isWanted: boolean): Promise<boolean> =>
  sendVoskMutation({
    changeKey: `favorite ${encodeId(id)}`,
    values: { isWanted },
    async send() {
      const variables = { productId: encodeId(id) };
      const isDone = isWanted
        ? (await requestVosk(documents.wishlistAddMutation, variables))?.wishlistAddProduct?.product?.id
        : (await requestVosk(documents.wishlistRemoveMutation, variables))?.wishlistRemoveProduct;
      return isDone ? isWanted : undefined;
    },
    async readOutcome() {
      const { data } = await read(1, undefined, [id]);
      return data.edges.length > 0 === isWanted ? isWanted : undefined;
    },
  });
