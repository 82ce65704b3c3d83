import { replaceShop } from '@/commerce/storefront/currentShop';
import { logError } from '@/core/logging/console';
import { removeQueries } from '@/state/query/removeQueries';
import { fetchCart } from './cart';

/** Replaces the shop after a change of the country or the language, and drops all earlier responses. */
export async function resetShopClients(): Promise<void> {
  await replaceShop();
  await removeQueries(
    ['shopify'],
    ['shopify-metaobjects'],
    ['local'],
    ['vosk', 'drawings'],
    ['vosk', 'wishlist'],
  );
  fetchCart().catch(logError);
}
