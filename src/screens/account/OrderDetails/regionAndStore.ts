import type { RegionCode } from '@framework/env/config';
import { content, env } from '@framework/env/env';
import type { VoskOrder } from '@/records/loyalty/records.generated';
import type { StoreKind } from '@/screens/account/tracking/WondermentDataSource';

export type RegionAndStore = { region: RegionCode; store: StoreKind };

const REGIONS: readonly RegionCode[] = ['US', 'CA', 'EU', 'GB', 'JP'];

/** The host of an address, with its port. */
const getHost = (address: string): string | undefined => /https?:\/\/([^/]*)/.exec(address)?.[1];

function createHosts(): Map<string, RegionAndStore> {
  const { drawing, shop } = env.dataSource.shopify;
  const rows = REGIONS.flatMap((region): [string | undefined, RegionAndStore][] => [
    [getHost(env.corla.baseUrl[region]), { region, store: 'shop' }],
    [getHost(shop[region].baseUrl), { region, store: 'shop' }],
    [getHost(drawing[region].baseUrl), { region, store: 'drawing' }],
  ]);
  rows.push([content.crossBorderHost, { region: 'EU', store: 'shop' }]);
  const hosts = new Map<string, RegionAndStore>();
  // Regions may share a web site: it counts for the first of them.
  for (const [host, place] of rows) if (host && !hosts.has(host)) hosts.set(host, place);
  return hosts;
}

/** The region and store that an order was made in, by the address of its receipt. Empty for an unknown address. */
export function getRegionAndStore(order?: VoskOrder | null): Partial<RegionAndStore> {
  const address = order?.receiptUrl ?? order?.trackingUrl;
  const host = address && getHost(address);
  return (host && createHosts().get(host)) || {};
}
