import { removeQueries } from '@/state/query/removeQueries';
import { fetchCart } from './cart';

/** Drops the shop's responses after a change of the country or the language, which all requests contain. */
export async function resetShopClients(): Promise<void> {
  await removeQueries(
    ['shopify'],
    ['shopify-metaobjects'],
    ['local'],
    ['vosk', 'drawings'],
    ['vosk', 'wishlist'],
  );
  void fetchCart();
}
