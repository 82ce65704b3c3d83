import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import type { Dispatch } from '@/core/store/actionTypes';
import { delay } from '@/core/utilities/timing';
import { endCart, fetchCart } from './cart';
import { followNewOrder } from './followNewOrder';

/** How long the shop takes to make an order of what was paid for. */
const ORDER_MS = 2 * ONE_SECOND_IN_MS;

/** Ends the bag that was paid for on the web, and fetches anew what the order has changed: the bag, and the list of orders. */
export async function refreshAfterOrder(dispatch: Dispatch, cartId: string | undefined): Promise<void> {
  endCart(dispatch, cartId).catch(logError);
  followNewOrder();
  await delay(ORDER_MS);
  await fetchCart(dispatch);
}
