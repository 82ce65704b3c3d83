import type { RegionCode } from '@framework/env/config';
import { env } from '@framework/env/env';
import { getShopifyAPIConfig } from '@/commerce/storefront/config';
import { g } from '@/core/guards/g';
import { getLocale } from '@/core/locale/getLocale';
import { DEFAULT_CUSTOMER_ACCOUNT_SCOPES } from './constants';

type CustomerAccountConfig = {
  oauthClientId: string;
  oauthRedirectUri: string;
  postLogoutRedirectUri?: string;
  scopes: string[];
  /** Host of the identity service's discovery documents. */
  shopDomain: string;
};

const isEntry = g.object({
  oauthClientId: g.string(),
  oauthRedirectUri: g.string(),
  postLogoutRedirectUri: g.string().optional(),
  scopes: g.array(g.string()).optional(),
});

const isFilled = (text: string | undefined): boolean => Boolean(text?.trim());

/** Returns the settings for signing in at a region's shop; by default, the current region's. */
export async function getCustomerAccountConfig(otherRegion?: RegionCode): Promise<CustomerAccountConfig> {
  const region = otherRegion ?? (await getLocale()).region;
  const { baseUrl } = await getShopifyAPIConfig(undefined, region);
  const entry: unknown = env.dataSource.shopifyCustomerAccount?.[region];
  if (!isEntry(entry) || !isFilled(entry.oauthClientId) || !isFilled(entry.oauthRedirectUri)) {
    throw new Error('Customer Account API config missing.');
  }
  const { oauthClientId, oauthRedirectUri, postLogoutRedirectUri, scopes } = entry;
  return {
    oauthClientId,
    oauthRedirectUri,
    postLogoutRedirectUri: isFilled(postLogoutRedirectUri) ? postLogoutRedirectUri : undefined,
    scopes: scopes ? scopes.filter(isFilled) : [...DEFAULT_CUSTOMER_ACCOUNT_SCOPES],
    shopDomain: new URL(baseUrl).hostname,
  };
}
