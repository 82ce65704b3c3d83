import deployment from '@deployment';

const servedLocally = Object.entries(deployment.browser.servedLocally);

/** The address to load a picture or video from: the local services stand in for some public ones. */
export function toLoadableAddress(address: string): string {
  const row = servedLocally.find(([publicAddress]) => address.startsWith(publicAddress));
  return row ? row[1] + address.slice(row[0].length) : address;
}
