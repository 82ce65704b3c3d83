import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { delay } from '@/core/utilities/timing';
import { endCart, fetchCart } from './cart';

/** How long the shop needs to convert a payment to an order. */
const ORDER_MS = 2 * ONE_SECOND_IN_MS;

/** Refetches the lists of orders until they show the new one. The code for that loads on demand. */
export function pollForNewOrder(): void {
  import('@/backend/loyalty/queries/orders').then(({ awaitNewOrder }) => awaitNewOrder()).catch(logError);
}

/** Removes the bag that was paid for on the web, and refetches the bag and the orders. */
export async function refreshAfterOrder(cartId: string | undefined): Promise<void> {
  endCart(cartId).catch(logError);
  pollForNewOrder();
  await delay(ORDER_MS);
  await fetchCart();
}
