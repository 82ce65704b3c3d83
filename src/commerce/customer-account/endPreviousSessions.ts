import type { RegionCode } from '@framework/env/config';
import { REGION } from '@/core/enums/regions';
import { withTimeout } from '@/core/utilities/timing';
import { getCustomerAccountConfig } from './config';
import { CUSTOMER_ACCOUNT_LOGOUT_TIMEOUT_MS } from './constants';
import { discoveryService } from './discoveryService';
import { requestWithLoginPageCookies } from './request';
import { getPendingLogout, removePendingLogout } from './storedSession';

async function endSession(region: RegionCode, idToken: string): Promise<void> {
  const { postLogoutRedirectUri, shopDomain } = await getCustomerAccountConfig(region);
  const { end_session_endpoint } = await discoveryService.getOpenIdConfig(shopDomain);
  if (!end_session_endpoint) throw new Error('The identity service has no address to end sessions.');
  const url = new URL(end_session_endpoint);
  url.searchParams.append('id_token_hint', idToken);
  if (postLogoutRedirectUri) url.searchParams.append('post_logout_redirect_uri', postLogoutRedirectUri);
  const { status } = await requestWithLoginPageCookies({ method: 'GET', url: url.href });
  // The service may redirect to the app's own scheme, which a request can't follow.
  if (status >= 400) throw new Error(`The identity service has not ended the session: ${status}`);
}

async function finishPendingLogout(region: RegionCode): Promise<void> {
  const pendingLogout = await getPendingLogout(region);
  if (!pendingLogout) return;
  await endSession(region, pendingLogout.idToken);
  await removePendingLogout(region);
}

/**
 * Ends the last customer's sessions at the identity services of all regions: otherwise their login pages would let that
 * customer in again without a password. Also ends sessions that remain because the app was closed or offline during a
 * sign-out.
 */
export const endPreviousSessions = (): Promise<unknown> =>
  withTimeout(
    Promise.all(Object.values(REGION).map(finishPendingLogout)),
    CUSTOMER_ACCOUNT_LOGOUT_TIMEOUT_MS,
    'Logout timeout.',
  );
