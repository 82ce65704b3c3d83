import deployment from '@deployment';

/** Where an address is reached from this browser: the local services stand in for some public ones. */
export function toReachableAddress(address: string): string {
  const row = Object.entries(deployment.browser.servedLocally).find(([publicAddress]) =>
    address.startsWith(publicAddress),
  );
  return row ? row[1] + address.slice(row[0].length) : address;
}
