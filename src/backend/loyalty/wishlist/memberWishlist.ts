import { getNextCursor } from '@/backend/client/getNextCursor';
import type { PageInfo } from '@/backend/records/records.generated';
import { fetchShopifyProducts } from '@/commerce/products/queries/fetchShopifyProducts';
import { voskWishlistProductToWishlistProduct } from '@/commerce/products/wishlistProducts';
import type { CorlaProduct } from '@/commerce/records/CorlaProduct';
import type { WishlistProduct } from '@/commerce/records/WishlistProduct';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { encodeId } from '@/core/utilities/ids';
import { delayedInvalidateQueries, useCustomInfiniteQuery, useCustomMutation } from '@/state/query';
import { loyaltyDataSourcePromise } from '../loyaltyDataSource';
import type { WishlistAddMutation, WishlistRemoveMutation } from '../source/wishlist.generated';

/** The list that the back-end keeps for a customer. */

const LIST = ['vosk', 'wishlist'];

/** As the shop knows it, or else, when it isn't for sale here, as the back-end does. */
export type ListedProduct = CorlaProduct | WishlistProduct;

type Page = { pageInfo: PageInfo; edges: { cursor: string; node: ListedProduct }[] };

const noPage: Page = { pageInfo: { endCursor: null, hasNextPage: false }, edges: [] };

async function readPage(pageSize: number, cursor: string | undefined) {
  const answer = await (await loyaltyDataSourcePromise).getWishlist(pageSize, cursor);
  if (!answer.data) return { ...answer, data: noPage };
  const edges = answer.data.edges?.flatMap(({ cursor: at, node }) => (node ? { at, node } : [])) ?? [];
  const products = await fetchShopifyProducts({ productIds: edges.map(({ node }) => node.id) });
  const found = new Map(products?.map((product) => [encodeId(product.id), product]));
  const listed = edges.map(({ at, node }) => ({
    cursor: at,
    // Of its variants, the back-end's lists only know a price.
    node: found.get(encodeId(node.id)) ?? voskWishlistProductToWishlistProduct({ ...node, variants: null }),
  }));
  return { ...answer, data: { pageInfo: answer.data.pageInfo, edges: listed } };
}

export const useVoskWishlistQuery = ({
  enabled,
  pageSize = 10,
}: {
  enabled?: boolean;
  pageSize?: number;
} = {}) =>
  useCustomInfiniteQuery<Page, string | undefined>(
    LIST,
    ({ pageParam }) => readPage(pageSize, pageParam),
    getNextCursor,
    undefined,
    { enabled, pageSizeKey: pageSize },
  );

/** The back-end takes a moment to show a change. */
const refreshList = () => delayedInvalidateQueries(ONE_SECOND_IN_MS, LIST);

export const useVoskWishlistAddMutation = () =>
  useCustomMutation<WishlistAddMutation, string>(
    ['vosk', 'wishlist-add'],
    async (id) => {
      const answer = await (await loyaltyDataSourcePromise).addToWishlist(id);
      return answer?.wishlistAddProduct?.product?.id ? answer : undefined;
    },
    { onSuccess: refreshList },
  );

export const useVoskWishlistRemoveMutation = () =>
  useCustomMutation<WishlistRemoveMutation, string>(
    ['vosk', 'wishlist-remove'],
    async (id) => (await loyaltyDataSourcePromise).removeFromWishlist(id),
    { onSuccess: refreshList },
  );
