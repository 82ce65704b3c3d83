import { content, env } from '@framework/env/env';
import { toLocalServiceUrl } from '@platform/network/localServiceUrl';
import { getCustomerAccountConfig } from '@/commerce/customer-account/config';
import { discoveryService } from '@/commerce/customer-account/discoveryService';
import { getCheckoutUrl } from '@/state/selectors/cart';
import { store } from '@/state/store';

// Hosts with and without "www" belong to the same shop.
const getHost = (url: string): string => new URL(toLocalServiceUrl(url)).hostname.replace(/^www\./, '');

/** Finds all hosts in a record, which contains them in URLs, or alone in fields like "imageHost" or "webDomain". */
const findHosts = (record: object): string[] =>
  Object.entries(record).flatMap(([name, value]: [string, unknown]) => {
    if (typeof value === 'object' && value !== null) return findHosts(value);
    if (typeof value !== 'string' || !value) return [];
    if (/^https?:/.test(value)) return getHost(value);
    return /(?:host|domain)$/i.test(name) ? new URL(`https://${value}`).hostname : [];
  });

/**
 * Returns the hosts where customers sign in, pay or return products, so that no page may run a script there: all hosts
 * in the app's content and environment, and those of the current shop's sign-in, customer accounts and checkout.
 */
export async function getHostsWithoutPageScripts(): Promise<string[]> {
  const { shopDomain } = await getCustomerAccountConfig();
  const [identity, accounts] = await Promise.all([
    discoveryService.getOpenIdConfig(shopDomain),
    discoveryService.getCustomerAccountApiConfig(shopDomain),
  ]);
  const currentUrls = [
    identity.authorization_endpoint,
    accounts.graphql_api,
    getCheckoutUrl(store.getState()) ?? [],
  ].flat();
  return [...new Set([...findHosts({ content, env }), ...currentUrls.map(getHost)])];
}
