import { toReachableAddress } from '@platform/reachableAddress';

/**
 * Turns the address of a local service into that of the public site for which the service stands in. Published pages
 * are built with the public addresses.
 */
export function toPublicAddress(address: string, site = ''): string {
  const [origin = ''] = /^https:\/\/[^/]+/.exec(site) ?? [];
  const reached = toReachableAddress(origin);
  return address.startsWith(reached) ? origin + address.slice(reached.length) : address;
}
