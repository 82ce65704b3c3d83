import type { Dispatch } from '@/core/store/actionTypes';
import { getSignOutCount } from '@/state/session/signOuts';

/** Tells the store only of the customer of this moment: once they have signed out, nothing reaches it. */
export function createCustomerDispatch(dispatch: Dispatch): Dispatch {
  const signOuts = getSignOutCount();
  return (action) => getSignOutCount() === signOuts && dispatch(action);
}

/** Does something for the customer of this moment. Once they have signed out, nobody hears of its outcome. */
export async function forCustomer<T>(
  dispatch: Dispatch,
  run: (dispatch: Dispatch) => Promise<T>,
): Promise<T | undefined> {
  const signOuts = getSignOutCount();
  const result = await run(createCustomerDispatch(dispatch));
  return getSignOutCount() === signOuts ? result : undefined;
}
