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
 * Has the identity service end the session of whoever signed out last. Until it has, its login page lets that customer
 * in again unasked, though they may have closed the app right after, or been without a connection.
 */
export const endFormerSession = (): Promise<void> =>
  withTimeout(sayFarewell(), CUSTOMER_ACCOUNT_LOGOUT_TIMEOUT_MS, 'Logout timeout.');

/** Signs the customer out here at once, and then at the identity service if it answers in time. */
export async function logoutCustomerAccount(): Promise<void> {
  if (await clearCustomerAccountSessionState()) await endFormerSession();
}
