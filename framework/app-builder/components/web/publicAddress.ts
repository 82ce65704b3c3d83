import { toReachableAddress } from '@platform/reachableAddress';

/** Local services stand in for some public sites. Their pages go by other addresses than those that a page is built with. */
export function toPublicAddress(address: string, site = ''): string {
  const [origin = ''] = /^https:\/\/[^/]+/.exec(site) ?? [];
  const reached = toReachableAddress(origin);
  return address.startsWith(reached) ? origin + address.slice(reached.length) : address;
}
