import type { Dispatch } from '@/core/store/actionTypes';
import { watchCustomer } from './signOuts';

/** Tells the store only of the customer of this moment: once they have signed out, nothing reaches it. */
export function createCustomerDispatch(dispatch: Dispatch): Dispatch {
  const isHere = watchCustomer();
  return (action) => isHere() && dispatch(action);
}

/** Does something for the customer of this moment. Once they have signed out, nobody hears of its outcome. */
export async function forCustomer<T>(
  dispatch: Dispatch,
  run: (dispatch: Dispatch) => Promise<T>,
): Promise<T | undefined> {
  const isHere = watchCustomer();
  const result = await run(createCustomerDispatch(dispatch));
  return isHere() ? result : undefined;
}
