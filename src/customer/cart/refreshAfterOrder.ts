import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import type { Dispatch } from '@/core/store/actionTypes';
import { delay } from '@/core/utilities/timing';
import { endCart, fetchCart } from './cart';
import { followNewOrder } from './followNewOrder';

/** How long the shop needs to turn a payment into an order. */
const ORDER_MS = 2 * ONE_SECOND_IN_MS;

/** Removes the bag that was paid for on the web, and reads the bag and the orders again. */
export async function refreshAfterOrder(dispatch: Dispatch, cartId: string | undefined): Promise<void> {
  endCart(dispatch, cartId).catch(logError);
  followNewOrder();
  await delay(ORDER_MS);
  await fetchCart(dispatch);
}
