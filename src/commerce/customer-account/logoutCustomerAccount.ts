import { withTimeout } from '@/core/utilities/timing';
import { getCustomerAccountConfig } from './config';
import { CUSTOMER_ACCOUNT_LOGOUT_TIMEOUT_MS } from './constants';
import { discoveryService } from './discoveryService';
import { request } from './request';
import { clearCustomerAccountSessionState } from './session';

async function endSession(idToken: string): Promise<void> {
  const { postLogoutRedirectUri, shopDomain } = await getCustomerAccountConfig();
  const { end_session_endpoint } = await discoveryService.getOpenIdConfig(shopDomain);
  if (!end_session_endpoint) return;
  const url = new URL(end_session_endpoint);
  url.searchParams.append('id_token_hint', idToken);
  if (postLogoutRedirectUri) url.searchParams.append('post_logout_redirect_uri', postLogoutRedirectUri);
  await request({ method: 'GET', url: url.href });
}

/** Signs the customer out here at once, and then at the identity service if it answers in time. */
export async function logoutCustomerAccount(): Promise<void> {
  const session = await clearCustomerAccountSessionState();
  if (!session) return;
  await withTimeout(endSession(session.idToken), CUSTOMER_ACCOUNT_LOGOUT_TIMEOUT_MS, 'Logout timeout.');
}
