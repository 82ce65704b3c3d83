import { pickRetryHeaders } from '@framework/http/readRetryAfter';
import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { isSuccess } from '@framework/storefront-api/http';
import { toLocalServiceUrl } from '@platform/network/localServiceUrl';
import { type Guarded, g, type Predicate } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { logInfo } from '@/core/logging/console';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import { request } from './request';

const isOpenIdConfig = g.object({
  authorization_endpoint: g.string(),
  token_endpoint: g.string(),
  jwks_uri: g.string(),
  issuer: g.string(),
  end_session_endpoint: g.string().optional(),
});
const isCustomerAccountApiConfig = g.object({ graphql_api: g.string() });
const isStoredApi = g.object({ graphql_api: g.string(), shopDomain: g.string() });

const { CustomerAccountApi } = AsyncStorageKeys;

type OpenIdConfig = Guarded<typeof isOpenIdConfig>;
type CustomerAccountApiConfig = Guarded<typeof isCustomerAccountApiConfig>;

async function fetchDocument<T>(url: string, isDocument: Predicate<T>): Promise<T> {
  const { data, headers, status } = await request({ method: 'GET', url: toLocalServiceUrl(url) });
  if (!isSuccess(status)) {
    const cause = new GraphQLClientError({ headers: pickRetryHeaders(headers), status });
    throw new Error(`Failed to fetch discovery document: ${status}`, { cause });
  }
  if (!isDocument(data)) throw new Error(`Invalid discovery document: ${url}`);
  return data;
}

/** Finds and caches the URLs of a shop's identity service, and of the current shop's customer-account API. */
export class DiscoveryService {
  readonly #openIdConfigs = new Map<string, OpenIdConfig>();
  customerAccountApiConfig?: CustomerAccountApiConfig;

  async getOpenIdConfig(shopDomain: string): Promise<OpenIdConfig> {
    const cached = this.#openIdConfigs.get(shopDomain);
    if (cached) return cached;
    const url = `https://${shopDomain}/.well-known/openid-configuration`;
    const config = await fetchDocument(url, isOpenIdConfig);
    this.#openIdConfigs.set(shopDomain, config);
    return config;
  }

  /**
   * Returns the previous start's response at once, since the first screens wait for it, and refreshes it in the
   * background.
   */
  async getCustomerAccountApiConfig(shopDomain: string): Promise<CustomerAccountApiConfig> {
    if (this.customerAccountApiConfig) return this.customerAccountApiConfig;
    const stored = parseJSON(await getStorageValue(CustomerAccountApi), isStoredApi, { ignoreError: true });
    const pendingConfig = this.#fetchCustomerAccountApiConfig(shopDomain);
    if (stored?.shopDomain !== shopDomain) return pendingConfig;
    pendingConfig.catch(logInfo);
    this.customerAccountApiConfig ??= stored;
    return this.customerAccountApiConfig;
  }

  async #fetchCustomerAccountApiConfig(shopDomain: string): Promise<CustomerAccountApiConfig> {
    const url = `https://${shopDomain}/.well-known/customer-account-api`;
    const { graphql_api } = await fetchDocument(url, isCustomerAccountApiConfig);
    this.customerAccountApiConfig = { graphql_api };
    await setStorageValue(CustomerAccountApi, { graphql_api, shopDomain });
    return this.customerAccountApiConfig;
  }

  clearCache(): void {
    this.#openIdConfigs.clear();
    this.customerAccountApiConfig = undefined;
  }
}

export const discoveryService = new DiscoveryService();
