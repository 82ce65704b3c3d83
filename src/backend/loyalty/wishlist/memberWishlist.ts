import { encodeId } from '@framework/storefront-api/ids';
import { makeChange, SHOWN_AFTER_MS } from '@/backend/makeChange';
import { fetchProductsAnew } from '@/commerce/products/queries/fetchShopifyProducts';
import { voskWishlistProductToWishlistProduct } from '@/commerce/products/wishlistProducts';
import { delay } from '@/core/utilities/timing';
import type { PageInfo } from '@/records/loyalty/records.generated';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import type { WishlistProduct } from '@/records/shop/WishlistProduct';
import type { Answer } from '@/state/query/answer';
import { definePagedQuery } from '@/state/query/definePagedQuery';
import { defineQuery } from '@/state/query/defineQuery';
import { getNextCursor } from '@/state/query/getNextCursor';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { loyaltyDataSourcePromise } from '../loyaltyDataSource';
import { requireData } from '../requireData';
import { type ProductNames, productMatchesIdentifier } from './productMatchesIdentifier';

/** The member's wishlist, which the loyalty back-end keeps. */

const LIST = ['vosk', 'wishlist'];

/** The shop's record of a product, or the back-end's if the shop doesn't sell it here. */
export type ListedProduct = CorlaProduct | WishlistProduct;

type Page = { pageInfo: PageInfo; edges: { cursor: string; node: ListedProduct }[] };

const read = async (pageSize: number, cursor?: string, productIds?: readonly string[]) =>
  requireData((await loyaltyDataSourcePromise).getWishlist(pageSize, cursor, productIds));

async function readPage(pageSize: number, cursor: string | undefined): Promise<Answer<Page>> {
  const answer = await read(pageSize, cursor);
  const edges = answer.data.edges.flatMap(({ cursor: at, node }) => (node ? { at, node } : []));
  const products = await fetchProductsAnew(edges.map(({ node }) => node.id));
  const found = new Map(products.map((product) => [encodeId(product.id), product]));
  const listed = edges.map(({ at, node }) => ({
    cursor: at,
    // The variants are left out, since the back-end's lists only know their prices.
    node: found.get(encodeId(node.id)) ?? voskWishlistProductToWishlistProduct({ ...node, variants: null }),
  }));
  return { ...answer, data: { pageInfo: answer.data.pageInfo, edges: listed } };
}

export const voskWishlistQuery = definePagedQuery((pageSize: number = 10) => ({
  key: LIST,
  fetch: (cursor: string | undefined, pages: number) => readPage(pages * pageSize, cursor),
  mayShrink: true,
  getNext: getNextCursor,
  filterItems: (page, isWanted) => ({
    ...page,
    edges: page.edges.filter(({ node }) => isWanted(node.id)),
  }),
  pageSize,
}));

const NAMES_A_PAGE = 100;

async function readNames(cursor?: string): Promise<ProductNames[]> {
  const { data } = await read(NAMES_A_PAGE, cursor);
  const names = data.edges.flatMap(({ node }) =>
    node ? [{ id: node.id, handle: node.handle ?? undefined }] : [],
  );
  const next = getNextCursor(data);
  return [...names, ...(next ? await readNames(next) : [])];
}

/** The ids and handles of all products on the list, which is all that the hearts on a screen need. */
export const voskWishlistNamesQuery = defineQuery(() => ({
  key: [...LIST, 'names'],
  fetch: () => readNames(),
}));

/** Counts the changes, so that only the last one refetches the list. */
let changes = 0;

/** Whether a change may have had another outcome than the hearts show. */
let isUnsure = false;

/**
 * Refetches the list after a change: its first page, where a new favourite stands, or whatever is on show after a
 * failure. The back-end shows changes late, and an older list would undo the heart on the screen.
 */
export async function refetchVoskWishlist(hasFailed: boolean): Promise<void> {
  changes += 1;
  isUnsure ||= hasFailed;
  const change = changes;
  await delay(SHOWN_AFTER_MS);
  if (change !== changes) return;
  const refresh = isUnsure ? () => invalidateQueries(LIST) : voskWishlistQuery().readTop;
  isUnsure = false;
  await refresh();
}

type Pages = NonNullable<ReturnType<ReturnType<typeof voskWishlistQuery>['read']>>;

/** Removes a product from the pages. The following ones are then requested from behind an entry that is still there. */
function leaveOut(list: Pages, isIt: (product: ListedProduct) => boolean): Pages {
  let last: string | null = null;
  const starts = [...list.pageParams.slice(0, 1)];
  const pages = list.pages.map((page) => {
    const edges = page?.edges.filter(({ node }) => !isIt(node)) ?? [];
    last = edges.at(-1)?.cursor ?? last;
    starts.push(last ?? undefined);
    return page && { pageInfo: { ...page.pageInfo, endCursor: last }, edges };
  });
  return { ...list, pages, pageParams: starts.slice(0, pages.length) };
}

/** Shows a change that the back-end has made, at once and in every heart. */
export function showInVoskWishlist(id: string, isThere: boolean): void {
  const isIt = productMatchesIdentifier(id);
  const names = voskWishlistNamesQuery();
  const others = names.read()?.filter((product) => !isIt(product));
  if (others) names.write(isThere ? [...others, { id }] : others);
  else isUnsure = true;

  const list = voskWishlistQuery();
  const shown = list.read();
  if (shown && !isThere) list.write(leaveOut(shown, isIt));
}

/** Adds or removes a product, and gives whether it is on the list in the end: a newer press may have changed that. */
export const setInVoskWishlist = (id: string, isWanted: boolean): Promise<boolean> =>
  makeChange({
    thing: `favourite ${encodeId(id)}`,
    async send() {
      const source = await loyaltyDataSourcePromise;
      const isDone = isWanted
        ? (await source.addToWishlist(id))?.wishlistAddProduct?.product?.id
        : (await source.removeFromWishlist(id))?.wishlistRemoveProduct;
      return isDone ? isWanted : undefined;
    },
    async read() {
      const { data } = await read(1, undefined, [id]);
      return data.edges.length > 0 === isWanted ? isWanted : undefined;
    },
  });
