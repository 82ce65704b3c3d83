import { withTimeout } from '@/core/utilities/timing';
import { getCustomerAccountConfig } from './config';
import { CUSTOMER_ACCOUNT_LOGOUT_TIMEOUT_MS } from './constants';
import { discoveryService } from './discoveryService';
import { request } from './request';
import { clearCustomerAccountSessionState } from './session';
import { getFarewell, removeFarewell } from './sessionStorage';

async function endSession(idToken: string): Promise<void> {
  const { postLogoutRedirectUri, shopDomain } = await getCustomerAccountConfig();
  const { end_session_endpoint } = await discoveryService.getOpenIdConfig(shopDomain);
  if (!end_session_endpoint) return;
  const url = new URL(end_session_endpoint);
  url.searchParams.append('id_token_hint', idToken);
  if (postLogoutRedirectUri) url.searchParams.append('post_logout_redirect_uri', postLogoutRedirectUri);
  await request({ method: 'GET', url: url.href });
}

async function sayFarewell(): Promise<void> {
  const farewell = await getFarewell();
  if (!farewell) return;
  await endSession(farewell.idToken);
  await removeFarewell();
}

/**
 * Ends the last customer's session at the identity service. Otherwise its login page would let that customer in again
 * without a password. This is made up for later if the app was closed or offline at the sign-out.
 */
export const endFormerSession = (): Promise<void> =>
  withTimeout(sayFarewell(), CUSTOMER_ACCOUNT_LOGOUT_TIMEOUT_MS, 'Logout timeout.');

/** Signs the customer out on the device at once, and then at the identity service. */
export async function logoutCustomerAccount(): Promise<void> {
  if (await clearCustomerAccountSessionState()) await endFormerSession();
}
