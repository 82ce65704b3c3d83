import deployment from '@deployment';

/** The address under which a browser reaches a public one. Local services stand in for some of these. */
export function toReachableAddress(address: string): string {
  const row = Object.entries(deployment.browser.servedLocally).find(([publicAddress]) =>
    `${address}/`.startsWith(`${publicAddress}/`),
  );
  return row ? row[1] + address.slice(row[0].length) : address;
}
