import deployment from '@deployment';

/** The address under which a browser reaches a public one. Local services stand in for some of these. */
export function toReachableAddress(address: string): string {
  const [origin = ''] = /^https:\/\/[^/?#]+/.exec(address) ?? [];
  const local = deployment.browser.servedLocally[origin];
  return local ? local + address.slice(origin.length) : address;
}
