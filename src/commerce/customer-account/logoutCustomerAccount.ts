import type { RegionCode } from '@framework/env/config';
import { REGION } from '@/core/enums/regions';
import { withTimeout } from '@/core/utilities/timing';
import { getCustomerAccountConfig } from './config';
import { CUSTOMER_ACCOUNT_LOGOUT_TIMEOUT_MS } from './constants';
import { discoveryService } from './discoveryService';
import { requestAsPage } from './request';
import { clearCustomerAccountSessionState } from './session';
import { getFarewell, removeFarewell } from './sessionStorage';

async function endSession(region: RegionCode, idToken: string): Promise<void> {
  const { postLogoutRedirectUri, shopDomain } = await getCustomerAccountConfig(region);
  const { end_session_endpoint } = await discoveryService.getOpenIdConfig(shopDomain);
  if (!end_session_endpoint) throw new Error('The identity service has no address to end sessions.');
  const url = new URL(end_session_endpoint);
  url.searchParams.append('id_token_hint', idToken);
  if (postLogoutRedirectUri) url.searchParams.append('post_logout_redirect_uri', postLogoutRedirectUri);
  const { status } = await requestAsPage({ method: 'GET', url: url.href });
  // After the end the service may lead back to the app, where a request can't follow.
  if (status >= 400) throw new Error(`The identity service has not ended the session: ${status}`);
}

async function sayFarewell(region: RegionCode): Promise<void> {
  const farewell = await getFarewell(region);
  if (!farewell) return;
  await endSession(region, farewell.idToken);
  await removeFarewell(region);
}

/**
 * Ends the last customer's sessions at the identity services of all regions. Otherwise their login pages would let that
 * customer in again without a password. This is made up for later if the app was closed or offline at the sign-out.
 */
export const endPreviousSessions = (): Promise<unknown> =>
  withTimeout(
    Promise.all(Object.values(REGION).map(sayFarewell)),
    CUSTOMER_ACCOUNT_LOGOUT_TIMEOUT_MS,
    'Logout timeout.',
  );

/** Signs the customer out at the identity services, once their sessions are gone from the device. */
export async function logoutCustomerAccount(cleared = clearCustomerAccountSessionState()): Promise<void> {
  if (await cleared) await endPreviousSessions();
}
