import type { CustomerAccount } from '@/commerce/records/CustomerAccount';
import type { Dispatch } from '@/core/store/actionTypes';
import { fetchCart } from './cart';

/** Brings the signed-in customer into the store, and then their bag. Nobody can be signed in yet. */
export async function fetchAccount(dispatch: Dispatch): Promise<CustomerAccount | undefined> {
  await fetchCart(dispatch);
  return undefined;
}
