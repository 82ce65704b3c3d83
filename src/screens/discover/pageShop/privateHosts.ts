import { toReachableAddress } from '@platform/network/reachableAddress';
import { getCustomerAccountConfig } from '@/commerce/customer-account/config';
import { discoveryService } from '@/commerce/customer-account/discoveryService';
import { ownAddresses } from '@/core/utilities/ownAddresses';
import { getCheckoutUrl } from '@/state/selectors/cart';
import { store } from '@/state/store';

/** The hosts of the shops of all regions, and those of the current shop's customer accounts, sign-in and checkout. */
export async function getPrivateHosts(): Promise<string[]> {
  const { shopDomain } = await getCustomerAccountConfig();
  const [identity, accounts] = await Promise.all([
    discoveryService.getOpenIdConfig(shopDomain),
    discoveryService.getCustomerAccountApiConfig(shopDomain),
  ]);
  const current = [
    identity.authorization_endpoint,
    accounts.graphql_api,
    getCheckoutUrl(store.getState()) ?? [],
  ];
  const addresses = [...ownAddresses, ...current.flat()];
  // Hosts beside "www" belong to the same shop.
  return addresses.map((address) => new URL(toReachableAddress(address)).hostname.replace(/^www\./, ''));
}
