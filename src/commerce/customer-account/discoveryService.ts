import { isSuccess } from '@framework/storefront-api/isSuccess';
import { toReachableAddress } from '@platform/network/reachableAddress';
import { type Guarded, g, type Test } from '@/core/guards/g';
import { IDENTITY_TIMEOUT_MS } from './constants';
import { request } from './request';

const isOpenIdConfig = g.object({
  authorization_endpoint: g.string(),
  token_endpoint: g.string(),
  jwks_uri: g.string(),
  issuer: g.string(),
  end_session_endpoint: g.string().optional(),
});
const isCustomerAccountApiConfig = g.object({ graphql_api: g.string() });

type OpenIdConfig = Guarded<typeof isOpenIdConfig>;
type CustomerAccountApiConfig = Guarded<typeof isCustomerAccountApiConfig>;

async function fetchDocument<T>(address: string, isDocument: Test<T>): Promise<T> {
  const { status, data } = await request({
    method: 'GET',
    url: toReachableAddress(address),
    timeout: IDENTITY_TIMEOUT_MS,
  });
  if (!isSuccess(status)) throw new Error(`Failed to fetch discovery document: ${status}`);
  if (!isDocument(data)) throw new Error(`Invalid discovery document: ${address}`);
  return data;
}

/**
 * Finds the addresses of the shop's identity service and customer-account API. They are read once, since a change of
 * the region restarts the app.
 */
export class DiscoveryService {
  openIdConfig?: OpenIdConfig;
  customerAccountApiConfig?: CustomerAccountApiConfig;

  async getOpenIdConfig(shopDomain: string): Promise<OpenIdConfig> {
    this.openIdConfig ??= await fetchDocument(
      `https://${shopDomain}/.well-known/openid-configuration`,
      isOpenIdConfig,
    );
    return this.openIdConfig;
  }

  async getCustomerAccountApiConfig(shopDomain: string): Promise<CustomerAccountApiConfig> {
    this.customerAccountApiConfig ??= await fetchDocument(
      `https://${shopDomain}/.well-known/customer-account-api`,
      isCustomerAccountApiConfig,
    );
    return this.customerAccountApiConfig;
  }

  clearCache(): void {
    this.openIdConfig = undefined;
    this.customerAccountApiConfig = undefined;
  }
}

export const discoveryService = new DiscoveryService();
