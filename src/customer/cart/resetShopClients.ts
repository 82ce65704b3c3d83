import { updateCommerceDataSource, updateShopifyDataSource } from '@/commerce/storefront/dataSources';
import { logError } from '@/core/logging/console';
import type { Dispatch } from '@/core/store/actionTypes';
import { removeQueries } from '@/state/query/removeQueries';
import { fetchCart } from './cart';

/** Replaces the shop's clients after a change of the country or the language, and drops all earlier responses. */
export async function resetShopClients(dispatch: Dispatch): Promise<void> {
  await updateCommerceDataSource();
  await updateShopifyDataSource();
  await removeQueries(
    ['shopify'],
    ['shopify-metaobjects'],
    ['local'],
    ['vosk', 'drawings'],
    ['vosk', 'wishlist'],
  );
  fetchCart(dispatch).catch(logError);
}
