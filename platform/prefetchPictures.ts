import { toReachableAddress } from './reachableAddress';

/** Has the device fetch pictures before they are shown. Those that it has already cost nothing. */
export async function prefetchPictures(addresses: readonly string[]): Promise<void> {
  for (const address of addresses) new Image().src = toReachableAddress(address);
}
