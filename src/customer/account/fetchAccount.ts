import { hydrateCustomerAccountSession } from '@/commerce/customer-account/session';
import { logError } from '@/core/logging/console';
import { logRequest } from '@/core/logging/logRequest';
import { getSession, perSession, SessionOverError } from '@/core/session/session';
import { signOutRefusedCustomer, waitForPendingSignOut } from '@/core/session/signOut';
import { setStoreFlag } from '@/core/store/flags';
import { attempt } from '@/core/utilities/attempt';
import { fetchCart } from '@/customer/cart/cart';
import { customerToAttributes } from '@/reports/attributes/attributes';
import { updateTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { setKlaviyoPushToken } from '@/reports/marketing';
import { store } from '@/state/store';

/** Whether the customer's record could not be loaded, and isn't being loaded again. */
const getLoadState = perSession(() => ({ hasFailed: false }));

const signIn = () => store.dispatch({ type: 'auth/statusChanged', status: 'authenticated' });

/** Loads the customer's record into the store. */
async function loadIntoStore(): Promise<void> {
  try {
    const loading = import('./loadCustomer').then(({ loadCustomer }) => loadCustomer());
    const customer = await logRequest('fetchAccount', 'ACCOUNT_FETCH_ACCOUNT', loading);
    signIn();
    setStoreFlag('hasPassedStartGate', true);
    updateTarvikUserAttributes(customerToAttributes(customer));
    store.dispatch({ type: 'account/loaded', customer });
  } catch (error) {
    if (error instanceof SessionOverError) return;
    setKlaviyoPushToken().catch(logError);
    getLoadState().hasFailed = true;
    store.dispatch({ type: 'account/failed', error });
    if (await hydrateCustomerAccountSession()) signIn();
    else await signOutRefusedCustomer();
  }
}

/** Loads the customer's record if that has failed before; otherwise does nothing. */
export async function retryCustomer(): Promise<void> {
  const state = getLoadState();
  if (!state.hasFailed) return;
  state.hasFailed = false;
  await loadIntoStore();
}

/**
 * Loads the signed-in customer and their bag into the store. Never throws: after a failure, `useKeepAccountCurrent` and
 * `keepCartCurrent` retry. The customer stays signed in as long as the device has their session.
 */
export async function fetchAccount(): Promise<void> {
  const session = getSession();
  // The bag doesn't need the record, which may be slow.
  await Promise.all([attempt(loadIntoStore), fetchCart()]);
  // The sign-out loads the guest's bag.
  if (session.isOver) await waitForPendingSignOut();
}
